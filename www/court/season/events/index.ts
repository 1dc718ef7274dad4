// What happens unasked: news of the season, great works and plagues, crises of the court, volunteers, envoys, mandates.

// The north: raids and who meets them, breaches in several places, sieges, calamities, the raid on the capital.

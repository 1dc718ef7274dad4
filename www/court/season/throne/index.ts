// The throne: how edicts fared, offices and parties, favours and grudges, the emperor's health and the ends of a reign.

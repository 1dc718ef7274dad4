// Money and grain: what the quarter does to the treasury, to the people who fill it, to the granary and the privy purse.
// Revenue and pay are reckoned in realm/treasury, which the player's own screens read too.

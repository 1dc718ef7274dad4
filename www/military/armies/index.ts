// What the realm has under arms, and what the emperor does with it.

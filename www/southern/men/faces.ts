import { PERSONAE_ALL } from '../../officials/personae/ledger'

/** The painting of a man on the other side, if he has one. */
export const paintingOf = ({ name, pic }: { name: string; pic?: string }): string | undefined =>
  pic ?? PERSONAE_ALL.find((persona) => persona.name === name && persona.p)?.p

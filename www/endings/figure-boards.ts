/** The two boards of the figures codex, and what became of its princes. */
export const FIG_BOARDS = ['宗藩诸王', '勋贵文武'] as const
export const FATE_COLORS = { 殉国: '#8a1f1f', 遇害: '#5c2a12', 降清: '#5c4470', 播迁: '#6b5330' } as const

// A mood moves brows, lids and the corners of the mouth. Most people are calm; anger is for those who have it.
//   smile -1 to 1 · browTilt: inner ends down (anger) or up (worry) · knit draws the brows together · open, lower: the
//   lids · raise: the brows · aside: the eyes · lopsided: one corner of the mouth · chinUp, in radian

export const MOODS = {
  calm: {},
  gentle: { smile: 0.45, browTilt: -0.25, lower: 0.15 },
  amused: { smile: 0.9, browTilt: -0.1, lower: 0.45, raise: 0.2 },
  proud: { smile: -0.1, open: -0.25, raise: 0.5, chinUp: 0.06 },
  sly: { smile: 0.55, open: -0.35, browTilt: 0.3, aside: 0.8, lopsided: 0.5 },
  grave: { smile: -0.15, knit: 0.35, browTilt: 0.15, open: 0.05 },
  stern: { smile: -0.35, knit: 0.75, browTilt: 0.55 },
  fierce: { smile: -0.4, knit: 1, browTilt: 0.9, open: 0.4 },
  worried: { smile: -0.25, knit: 0.6, browTilt: -0.9, open: 0.2 },
  weary: { smile: -0.2, open: -0.3, browTilt: -0.45, lower: 0.1 },
  dreamy: { smile: 0.15, open: -0.2, browTilt: -0.3, raise: 0.3, aside: -0.5 },
}

// A mood moves brows, lids and the corners of the mouth. Most people are calm; anger is for those who have it.

/** What a mood can move, and how it rests. */
export const STILL = {
  smile: 0, // -1 to 1
  browTilt: 0, // inner ends down (1, anger) or up (-1, worry)
  knit: 0, // brows drawn together
  raise: 0, // brows lifted
  open: 0, // upper lids
  lower: 0, // lower lids pushed up, as by a smile
  aside: 0, // where the eyes look
  lopsided: 0, // only one corner of the mouth smiles, only one brow rises
  agape: 0, // the mouth stands open
  press: 0, // lips pressed thin
  chinUp: 0, // in radian
}

export const MOODS = {
  calm: {},
  gentle: { smile: 0.45, browTilt: -0.25, lower: 0.15 },
  amused: { smile: 0.9, browTilt: -0.1, lower: 0.45, raise: 0.2 },
  merry: { smile: 1.25, lower: 0.75, open: -0.45, raise: 0.5, agape: 0.35, chinUp: 0.03 },
  proud: { smile: -0.1, open: -0.3, raise: 0.6, chinUp: 0.09, press: 0.3 },
  sly: { smile: 0.7, open: -0.4, lower: 0.3, browTilt: 0.1, aside: 1, lopsided: 0.8 },
  keen: { open: 0.35, browTilt: 0.3, raise: 0.1, lower: 0.2, chinUp: -0.02 },
  grave: { smile: -0.1, knit: 0.3, browTilt: 0.1, open: 0.05, press: 0.2 },
  stern: { smile: -0.3, knit: 0.75, browTilt: 0.5, press: 0.5 },
  fierce: { smile: -0.4, knit: 1, browTilt: 1, open: 0.5, press: 0.4 },
  bitter: { smile: -0.6, knit: 0.3, browTilt: -0.15, open: -0.25, lopsided: 0.5, press: 0.5 },
  worried: { smile: -0.25, knit: 0.6, browTilt: -0.9, open: 0.2 },
  afraid: { smile: -0.3, knit: 0.5, browTilt: -1.1, open: 1, raise: 0.9, agape: 0.3, aside: 0.5, chinUp: -0.04 },
  weary: { smile: -0.2, open: -0.45, browTilt: -0.5, lower: 0.1, chinUp: -0.04 },
  sorrowful: { smile: -0.45, open: -0.25, browTilt: -1, knit: 0.3, chinUp: -0.05 },
  dreamy: { smile: 0.15, open: -0.2, browTilt: -0.3, raise: 0.4, aside: -0.8 },
}

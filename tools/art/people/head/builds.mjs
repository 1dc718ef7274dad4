// What most men's heads of one kind have in common. A row of the table names one and adds traits of its own. A trait
// runs from -1 to 1 (a little beyond for the one thing a face is known by), and 0 is everyone's average.

export const TRAITS = [
  // the head: size, outline, what lies under the skin
  'length', 'temples', 'cheekbones', 'jaw', 'chin', 'flesh', 'bone',
  // eyes and brows
  'eyes', 'eyeWidth', 'slant', 'gap', 'lids', 'brows', 'browSlant', 'browArch', 'browRaise',
  // nose, mouth, ears
  'nose', 'noseWidth', 'bridge', 'hook', 'mouth', 'lips', 'ears',
  // deep: eyes sunk (1) or bulging (-1) · tip: of the nose, round · upperLip: long · corners: of the mouth, at rest
  'size', 'deep', 'bags', 'browLength', 'tip', 'upperLip', 'corners', 'earsOut', 'lobes', 'bald',
  // how much of it the hat leaves free
  'forehead',
  // what carries the head: neck long and thin (-1) or short and thick (1)
  'neck', 'shoulders',
]

/**
 * `measure` looks traits up by these names and takes a missing one as 0, so a misspelt key fails
 * without a word. Below 0 a value goes from the average towards the low measure, above 0 towards
 * the high one: a jaw of 0.5 gives 95 + 0.5 * 17 = 103.5, and one of -0.7 gives 95 - 0.7 * 15 =
 * 84.5. Values are clamped at 1.6 either way, and the western `bridge` already stands there, so
 * raising it further changes nothing. `measure` makes nothing of `neck` and `shoulders`, so they
 * do not alter the face.
 */
export const BUILDS = {
  plain: {},
  noble: { forehead: 0.4, length: 0.25, jaw: 0.15, chin: 0.2, flesh: -0.1, bone: 0.2, eyes: 0.15, eyeWidth: 0.8, slant: 0.2, brows: 0.5, browSlant: 0.4, browLength: 0.7, nose: 0.3, bridge: 0.7, noseWidth: -0.3, lips: 0.2, lobes: 0.5, shoulders: 0.3 },
  soft: { length: 0.1, cheekbones: -0.3, jaw: -0.2, chin: -0.2, flesh: 0.35, bone: -0.9, brows: -0.6, browArch: 0.6, slant: -0.4, noseWidth: -0.4, lips: 0.5, corners: 0.4, neck: -0.2, shoulders: -0.5 },
  round: { forehead: 0.2, length: -0.9, temples: 0.4, cheekbones: 0.7, jaw: 0.7, chin: -0.2, flesh: 0.8, bone: -0.8, eyes: 0.2, gap: 0.4, nose: -0.8, tip: 0.5, bridge: -0.6, browArch: 0.6, browRaise: 0.4, mouth: -0.5, lips: 0.4, neck: 0.4 },
  pear: { forehead: 0.5, length: -0.1, temples: -0.9, cheekbones: -0.2, jaw: 1.1, chin: 0.3, flesh: 0.9, bone: -0.4, eyes: -0.3, eyeWidth: -0.5, gap: -0.6, browRaise: 0.3, mouth: -0.3, lips: 0.2, neck: 0.7, shoulders: -0.2 },
  stout: { forehead: -0.2, length: -0.4, cheekbones: 0.8, jaw: 1, chin: 0.5, flesh: 1, eyes: -0.6, eyeWidth: -0.5, lids: 0.4, noseWidth: 0.8, tip: 0.5, lips: 0.6, neck: 0.8, shoulders: 0.6, size: 0.4 },
  square: { length: -0.1, temples: 0.3, cheekbones: 0.1, jaw: 1.1, chin: 1.1, flesh: 0, bone: 0.6, brows: 0.8, browArch: -0.6, noseWidth: 0.4, mouth: 0.7, neck: 0.5, shoulders: 0.7 },
  bull: { forehead: -1, length: -0.5, temples: -0.3, cheekbones: 0.4, jaw: 1.2, chin: 0.7, flesh: 0.3, bone: 0.9, eyes: -0.4, gap: 0.5, deep: 0.5, brows: 1, browRaise: -0.9, nose: -0.2, noseWidth: 1, mouth: 0.8, ears: -0.6, neck: 1.3, shoulders: 1.1, size: 0.2 },
  long: { forehead: 0.5, length: 1.1, temples: -0.2, cheekbones: -0.8, jaw: -0.4, chin: 0.5, flesh: -0.3, nose: 1, upperLip: 0.6, eyes: -0.2, gap: -0.5, lids: 0.3, browRaise: 0.4, neck: -0.5 },
  lean: { length: 0.6, cheekbones: -0.2, jaw: -0.7, chin: -0.3, flesh: -0.8, bone: 0.6, nose: 0.5, noseWidth: -0.6, bridge: 0.5, lips: -0.5, neck: -0.7, shoulders: -0.4 },
  gaunt: { length: 0.6, temples: 0.1, cheekbones: 0.5, jaw: -0.6, chin: 0, flesh: -1.4, bone: 1, eyes: 0.1, deep: 1.1, bags: 0.5, nose: 0.6, noseWidth: -0.3, bridge: 0.6, lips: -0.6, ears: 0.5, neck: -1, shoulders: -0.6 },
  heart: { forehead: 0.6, length: 0, temples: 0.9, cheekbones: 0.7, jaw: -0.7, chin: -0.9, flesh: 0, eyes: 0.6, eyeWidth: 0.4, gap: 0.4, nose: -0.3, mouth: -0.4, browArch: 0.3, neck: -0.4, shoulders: -0.3 },
  sharp: { length: 0.2, temples: 0.3, cheekbones: 0.5, jaw: -0.8, chin: -1, flesh: -0.4, bone: 0.4, eyes: -0.6, eyeWidth: 0.7, slant: 1, gap: -0.5, browSlant: 0.2, hook: 0.4, noseWidth: -0.5, lips: -0.8, neck: -0.4 },
  hawk: { forehead: 0.2, length: 0.3, cheekbones: 0.1, jaw: -0.3, chin: -0.3, flesh: -0.6, bone: 0.9, eyes: 0, deep: 0.8, gap: -0.6, brows: 0.5, browRaise: -0.5, nose: 0.9, bridge: 1.3, hook: 1.4, noseWidth: -0.1, mouth: -0.1, lips: -0.6 },
  broad: { length: -0.3, cheekbones: 0.6, jaw: 0.5, chin: 0.2, flesh: 0.1, gap: 0.7, nose: -0.2, noseWidth: 1.4, tip: 1, bridge: -0.7, mouth: 1.1, lips: 1, brows: 0.4, ears: 0.3 },
  flat: { forehead: -0.3, length: -0.3, temples: 0.2, cheekbones: 1.2, jaw: 0.3, chin: -0.1, flesh: 0.2, bone: -0.3, eyes: -0.9, eyeWidth: 0.4, slant: 0.7, gap: 0.8, deep: -0.5, brows: -0.5, browRaise: 0.6, nose: -0.5, bridge: -1, noseWidth: 0.4, mouth: 0.3, shoulders: 0.3 },
  owl: { forehead: 0.3, length: -0.4, temples: 0.5, cheekbones: 0.2, jaw: -0.2, chin: -0.5, flesh: 0.2, eyes: 1.5, eyeWidth: 0.1, slant: -0.2, deep: -0.8, bags: 0.5, brows: 0.3, browArch: 1, browRaise: 0.7, nose: -0.3, hook: 0.5, noseWidth: -0.2, mouth: -0.8, neck: 0.3 },
  dome: { forehead: 1.4, length: 0.3, temples: 1.2, cheekbones: -0.4, jaw: -0.6, chin: -0.5, flesh: -0.2, eyes: -0.1, browRaise: -0.6, brows: -0.4, nose: -0.2, mouth: -0.3, ears: 0.4, earsOut: 0.3, neck: -0.6, shoulders: -0.5, size: 0.3 },
  prow: { forehead: -0.7, length: 0.5, temples: -0.3, cheekbones: 0.2, jaw: 0.5, chin: 0.9, flesh: -0.4, bone: 0.8, eyes: -0.2, deep: 0.4, nose: 0.2, noseWidth: 0.5, upperLip: -0.8, mouth: 0.5, lips: 0.5, corners: -0.5, ears: 0.7, earsOut: 0.5 },
  craggy: { forehead: -0.4, length: 0.2, temples: 0, cheekbones: 0.6, jaw: 0.5, chin: 0.4, flesh: -0.7, bone: 1.4, eyes: -0.3, deep: 0.8, bags: 0.8, brows: 1.1, browRaise: -0.4, nose: 0.7, noseWidth: 0.8, bridge: 0.7, hook: 0.5, mouth: 0.5, ears: 0.6, shoulders: 0.4 },
  small: { length: -0.1, temples: 0.1, cheekbones: -0.5, jaw: -0.5, chin: -0.6, flesh: -0.2, eyes: 0.3, gap: -0.3, brows: -0.3, nose: -0.4, noseWidth: -0.4, mouth: -0.5, ears: 1, earsOut: 0.9, neck: -0.5, shoulders: -0.9, size: -1 },
  // from far away
  manchu: { length: 0.6, temples: -0.1, cheekbones: 0.8, jaw: 0.1, chin: 0.2, flesh: -0.4, bone: 0.5, eyes: -0.6, eyeWidth: 0.5, slant: 0.6, lids: 0.3, brows: -0.1, browRaise: 0.5, nose: 0.5, bridge: 0.2, lips: -0.2, neck: 0.2, shoulders: 0.5 },
  islander: { forehead: 0.8, length: 0.7, temples: 0, cheekbones: -0.3, jaw: 0.1, chin: 0, flesh: 0.1, bone: -0.2, eyes: -0.7, eyeWidth: 0.3, slant: 0.3, lids: 0.5, brows: -0.2, browRaise: 1, browArch: 0.2, nose: 0.7, bridge: 0.5, hook: 0.3, noseWidth: -0.5, mouth: -0.4, neck: -0.1 },
  western: { length: 0.5, temples: -0.1, cheekbones: -0.7, jaw: -0.1, chin: 0.3, flesh: -0.3, bone: 0.8, eyes: 0.6, eyeWidth: -0.1, slant: -0.4, gap: -0.7, deep: 1.2, lids: 0.3, brows: 0.5, browRaise: -0.7, nose: 1.1, bridge: 1.6, tip: 0.2, noseWidth: -0.2, mouth: -0.1, lips: -0.3 },
}

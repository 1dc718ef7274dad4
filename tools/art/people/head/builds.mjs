// What most faces of one kind have in common. A row of the table names one and adds traits of its own. A trait runs
// from -1 to 1, and 0 is everyone's average.

export const TRAITS = [
  'length', 'temples', 'cheekbones', 'jaw', 'chin', 'flesh', 'bone',
  'eyes', 'eyeWidth', 'slant', 'gap', 'lids', 'brows', 'browSlant', 'browArch', 'browRaise',
  'nose', 'noseWidth', 'bridge', 'hook', 'mouth', 'lips', 'ears',
]

export const BUILDS = {
  plain: {},
  lean: { length: 0.6, cheekbones: -0.1, jaw: -0.6, chin: -0.3, flesh: -0.9, bone: 0.8, nose: 0.5, noseWidth: -0.5, bridge: 0.5, lips: -0.4 },
  long: { length: 1, temples: -0.2, cheekbones: -0.6, jaw: -0.3, chin: 0.4, flesh: -0.3, nose: 0.9, eyes: -0.2 },
  stout: { length: -0.5, cheekbones: 0.5, jaw: 0.9, chin: 0.2, flesh: 1, eyes: -0.5, eyeWidth: -0.4, noseWidth: 0.8, lips: 0.5 },
  square: { length: -0.1, cheekbones: 0.2, jaw: 0.9, chin: 0.9, flesh: 0, bone: 0.6, brows: 0.8, browArch: -0.5, noseWidth: 0.4, mouth: 0.6 },
  round: { length: -0.6, temples: 0.3, cheekbones: 0.4, jaw: 0.3, chin: -0.5, flesh: 0.6, bone: -0.7, bridge: -0.5, browArch: 0.5 },
  sharp: { length: 0.2, temples: 0.3, cheekbones: 0.4, jaw: -0.7, chin: -0.9, flesh: -0.4, bone: 0.4, eyes: -0.3, eyeWidth: 0.6, slant: 0.8, hook: 0.5, lips: -0.7 },
  soft: { length: 0.1, jaw: -0.2, chin: -0.2, flesh: 0.2, bone: -0.8, brows: -0.5, browArch: 0.5, slant: -0.4, noseWidth: -0.4, lips: 0.4 },
}

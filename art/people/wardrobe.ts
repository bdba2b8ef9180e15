import type { Look } from '../gen/person';

/**
 * Clothes of the two players, by the name of the clothes. Each entry holds only the differences from the player's own look. If it has a hat, the
 * player's hair and other hats aren't drawn.
 */
export const wardrobe: Record<string, Look> = {
  // Working clothes, and other everyday ones.
  normal2: { topStyle: 'shirt', top: '#e8705a', bottom: '#5a6b94' },
  normal3: { topStyle: 'vest', top: '#ff8a2b', under: '#fff3dc', bottom: '#5a6b94', shoes: '#9a6a4c', hat: 'helmet', hatColor: '#ffc53a' },
  normal4: { topStyle: 'uniform', top: '#6b7a94', under: '#dce6f2', bottom: '#4a5570', shoes: '#3d3a50', hat: 'peaked', hatColor: '#4a5570' },
  normal5: { topStyle: 'vest', top: '#4fae7a', under: '#fff3dc', bottom: '#6b6558', shoes: '#9a6a4c' },
  normal6: { topStyle: 'coat', top: '#ffc53a', under: '#fff3dc', bottom: '#3d4a6b', hat: 'helmet', hatColor: '#ffc53a' },
  // For cooking
  cook: { topStyle: 'apron', top: '#ffffff', under: '#f0563f', hat: 'chef', hatColor: '#ffffff' },
  // On the beach
  normal012: { topStyle: 'polo', top: '#38a8a0', under: '#ffffff', bottom: '#2f7d78', shoes: '#ffb347' },
  normal102: { topStyle: 'apron', top: '#33304a', under: '#ffffff', bottom: '#4a4a58', shoes: '#33304a' },

  // For the player's wedding: in red, in white, and for the wedding photograph
  normal001: { topStyle: 'gown', top: '#c8322f', bottom: '#8a2f3a', shoes: '#33304a', wears: ['chain'] },
  normal002: { topStyle: 'suit', top: '#f4ead4', under: '#ffffff', bottom: '#f4ead4', shoes: '#9a6a4c' },
  normal008: { topStyle: 'suit', top: '#33304a', under: '#ffffff', bottom: '#33304a', shoes: '#33304a' },

  // Sold at 新衣裳
  tee: { topStyle: 'tee', top: '#ffffff' },
  checked: { topStyle: 'shirt', top: '#d8704a', under: '#ffe2b8', bottom: '#6b5a4a' },
  sailor: { topStyle: 'tee', top: '#4a86d0', bottom: '#fff3dc' },
  denim: { topStyle: 'coat', top: '#4f7fc0', under: '#fff3dc', bottom: '#3d5a8a' },
  hoodie: { topStyle: 'hoodie', top: '#58a6a0', bottom: '#6b6558' },
  pockets: { topStyle: 'vest', top: '#b8a070', under: '#e8dcc8', bottom: '#7a6a4a' },
  raincoat: { topStyle: 'coat', top: '#ffe066', under: '#ffe066', bottom: '#ffd23a', shoes: '#4fae7a' },
  tracksuit: { topStyle: 'hoodie', top: '#3f6fd0', bottom: '#3f6fd0', shoes: '#ffffff' },
  apron: { topStyle: 'apron', top: '#ff9fb4', under: '#ffffff' },
  wool: { topStyle: 'coat', top: '#8a5a4a', under: '#f0dcc0', bottom: '#4a3a40', shoes: '#4a3a40' },
  suit: { topStyle: 'suit', top: '#3d4a6b', under: '#ffffff', bottom: '#3d4a6b', shoes: '#2f2a3d' },
  festive: { topStyle: 'suit', top: '#c8403a', under: '#ffc53a', bottom: '#8a2f3a', shoes: '#2f2a3d' },
  patchwork: { topStyle: 'coat', top: '#7a5ab8', under: '#ffc53a', bottom: '#e8705a', shoes: '#4fae7a' },
  golden: { topStyle: 'coat', top: '#e8b040', under: '#fff3dc', bottom: '#5a4a80', shoes: '#e8b040' },
};

/** Clothes that look different on the sister, by the same names as in `wardrobe`. */
export const hers: Record<string, Look> = {
  normal001: { topStyle: 'qipao', top: '#c8322f', shoes: '#c8322f' },
  normal002: { topStyle: 'bridal', top: '#fffaf4', shoes: '#ffffff' },
  normal008: { topStyle: 'dress', top: '#b08ad0', shoes: '#ffffff' },
};

export const STATE = { NORMAL: 1, INVINCIBLE: 2, DIE: 3 } as const;
export type State = (typeof STATE)[keyof typeof STATE];
/** Rows of `flappybird_talent_db`. */
export const TALENT = { INVINCIBLE: 1, CONTROL: 2, ADD_HEART: 3, BULLET: 4, SEPARATION: 5, TRANSFER: 6 } as const;
export type TalentId = (typeof TALENT)[keyof typeof TALENT];

/** Names of nodes with colliders, so that a collider knows what it has met. */
export const PART = {
  role: 'CC_nodeRole',
  top: 'CC_nodeTop',
  bottom: 'CC_nodeBottom',
  gate: 'CC_nodeSuccess',
  ground: 'ground',
  bullet: 'bullet',
  ring: 'bulletRing',
} as const;
/** Lowest and highest y of the player's middle. */
export const BAND = { low: -140, high: 190 } as const;

/** States of the game. */
export const [ST_START, ST_CHOOSE_TALENT, ST_GAMING, ST_CHOOSE_ROUTE, ST_END] = [1, 2, 3, 4, 5] as const;

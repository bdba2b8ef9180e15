export const STATE = { NORMAL: 1, INVINCIBLE: 2, DIE: 3 } as const;
export type State = (typeof STATE)[keyof typeof STATE];
/** Rows of `flappybird_talent_db`. */
export const TALENT = { INVINCIBLE: 1, CONTROL: 2, ADD_HEART: 3, BULLET: 4, SEPARATION: 5, TRANSFER: 6 } as const;
export type TalentId = (typeof TALENT)[keyof typeof TALENT];

/** The owners of colliders: those that meet go by these names. */
export const PART = {
  role: 'CC_nodeRole',
  top: 'CC_nodeTop',
  bottom: 'CC_nodeBottom',
  gate: 'CC_nodeSuccess',
  ground: 'ground',
  bullet: 'bullet',
  ring: 'bulletRing',
} as const;
/** Of the player's middle. */
export const BAND = { low: -140, high: 190 } as const;

/** What the game is at. */
export const [ST_START, ST_CHOOSE_TALENT, ST_GAMING, ST_CHOOSE_ROUTE, ST_END] = [1, 2, 3, 4, 5] as const;

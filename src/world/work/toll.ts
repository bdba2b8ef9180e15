import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Game hours that work takes, and what it does to the body beside the hours that pass. */
export interface Toll {
  hours: number;
  full: number;
  health: number;
  feel?: number;
}

const anHour = { light: { feel: -1, full: -2, health: -0.8 }, heavy: { feel: -1, full: -4, health: -2 } } as const;
/** Returns the toll of light work, done standing, or of heavy work, such as carrying things. */
export const tollOfHours = (hours: number, kind: keyof typeof anHour = 'light'): Required<Toll> => {
  const { feel, full, health } = anHour[kind];
  return { hours, feel: feel * hours, full: full * hours, health: health * hours };
};
/** Like `tollOfHours`, but with 0 hours: for work during which the clock runs anyway. */
export const effortOf = (...work: Parameters<typeof tollOfHours>): Required<Toll> => ({ ...tollOfHours(...work), hours: 0 });
/**
 * Returns the toll of a shift that the player has left after a part of it, 0 to 1. Hours that weren't worked cost nothing.
 * @piece work
 */
export const partOf = ({ hours, full, health, feel = 0 }: Toll, worked: number): Required<Toll> => {
  const whole = (change: number) => Math.round(change * worked) || 0;
  return { hours: hours * worked, full: whole(full), health: whole(health), feel: whole(feel) };
};

/** Changes mood, fullness and health by the effort of a shift. The hours of the shift pass later. */
export function tire({ full, health, feel = 0 }: Omit<Toll, 'hours'>): void {
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feel);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, full);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, health);
}

/**
 * Returns what ending a job now does to the clock and to the body. Example: 用时60分钟，饱腹−7，健康−3.
 * @piece work
 */
export function tellToll({ hours, full, health, feel = 0 }: Toll): string {
  const minutes = Math.round(game.mgrGameTimer.lasting(3600 * hours) / 60);
  const changes = game.mgrPlayerState.tellChanges([feel, full, health], hours);
  return [...(hours > 0 ? [`用时${minutes}分钟`] : []), ...changes].join('，');
}

/** Returns how full the player will be after the shift. */
export const fullAfter = ({ hours, full, health, feel = 0 }: Toll): number => {
  const [, eaten = 0] = game.mgrPlayerState.foresee([feel, full, health], hours);
  return game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full) + eaten;
};
/**
 * Returns the line about fullness after a shift, for the dialog that leads into it. Begin the shift with `takeTime({ …, toll }, begin)`: it leads a
 * player who would be too hungry to a meal first.
 * @piece work
 */
export const tellHome = (toll: Toll): string => `干完这一班，饱腹还剩${fullAfter(toll)}`;

import { cfg } from '@/cfg';
import type { Sprite } from '@/engine/sprite';
import { color } from '@/kit/style';
import { area, image } from '@/kit/words';
import { game } from '@/zvframework/game';

/** A large picture of a face, in which its mood can be read. `cutOut` hides the rest of the figure. */
export const closeUp = <const N extends string>(field: N, width: number, height: number, place: { x: number; y: number }) =>
  area({ width, height, ...place }, [image(field, { width: 1.4 * width, height: 1.61 * width }, { x: 0, y: -0.22 * width })]);
export function cutOut({ node: { parent } }: Sprite): void {
  parent!.clip = parent!.localBounds;
}

/** Satisfaction in percent from which a face looks neutral, and from which it looks glad. */
const [FAIR, GLAD] = [40, 70];

/** Returns the picture of an employee's face, by the satisfaction with the present wage or with another. */
export const staffFace = (staffId: number, satisfaction = game.mgrExpress.getStaffSatisfation(staffId)): string =>
  cfg.get_express_staff_role_db(staffId)!.faces[satisfaction >= GLAD ? 2 : satisfaction >= FAIR ? 1 : 0];
export const moodColor = (satisfaction: number): number => (satisfaction >= GLAD ? color.leaf : satisfaction >= FAIR ? color.food : color.tomato);

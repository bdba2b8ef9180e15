import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';

/** Percent from which somebody can live with his wage, and from which he beams. */
const [FAIR, GLAD] = [40, 70];

/** His face answers: to the wage he has, or to one he might get. */
export const staffFace = (staffId: number, satisfaction = game.mgrExpress.getStaffSatisfation(staffId)): string =>
  cfg.get_express_staff_role_db(staffId)!.faces[satisfaction >= GLAD ? 2 : satisfaction >= FAIR ? 1 : 0];
export const moodColor = (satisfaction: number): number => (satisfaction >= GLAD ? color.leaf : satisfaction >= FAIR ? color.food : color.tomato);

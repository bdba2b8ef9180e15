import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

/** Something that can stand on the table, and what it does to who eats it. */
export interface Course {
  /** What the player takes when he is asked. */
  says: string;
  icon: string;
  /** 元 */
  price: number;
  /** Out of the bag. */
  itemId?: number;
  feel: number;
  full: number;
  health: number;
}

/** What is cooked when nobody brings anything: half as dear as at a counter, and better in company. */
const usual = {
  family: { says: '家常饭', icon: 'pot-of-food', price: 8, feel: 8, full: 40, health: 1 },
  brother: { says: '下两碗面', icon: 'noodle-soup', price: 8, feel: 6, full: 34, health: 0 },
  alone: { says: '下碗面', icon: 'noodle-soup', price: 6, feel: 2, full: 30, health: 0 },
} as const;
/** There is always a handful of rice. */
const GRUEL = { says: '熬锅白粥', icon: 'congee', price: 0, feel: 1, full: 12, health: 0 } as const;
/** Goes with whatever is brought. */
const RICE = 12;
/** Everybody is glad of what the player has cooked himself. */
const PRIDE = 4;
/** Less than that is no meal. */
const FILLS = 11;
/** So many things from the bag are offered. */
const OFFERED = 2;

const held = (id: number): boolean => game.mgrBag.getItemAmount(id) > 0;
/** What can be eaten tonight in this company: what is cooked, own dishes, then the most filling of the bag. */
export function coursesFor(guests: readonly string[]): Course[] {
  const company = guests.includes('NPCBrother') ? 'brother' : guests.length > 0 ? 'family' : 'alone';
  const cooked = usual[company];
  const bPoor = game.mgrBag.gold < cooked.price;
  // Mother never lets anybody get up hungry.
  const pot: Course = bPoor ? (company === 'family' ? { ...cooked, price: 0 } : GRUEL) : cooked;
  const isOwn = (id: number) => cfg.get_i_cook_cookbook_db(id) !== undefined;
  const brought = Object.values(cfg.get_food_db_map())
    .filter(({ id, fullNum, buffId, stunRatio, bTall, bShort }) => fullNum >= FILLS && !buffId && !stunRatio && !bTall && !bShort && held(id))
    .sort((a, b) => Number(isOwn(b.id)) - Number(isOwn(a.id)) || b.fullNum - a.fullNum)
    .slice(0, OFFERED)
    .map(({ id, fullNum, healthNum }): Course => {
      const { name, icon } = cfg.get_item_template_db(id)!;
      return {
        says: `端上${name}`,
        icon,
        price: 0,
        itemId: id,
        feel: cooked.feel + (isOwn(id) ? PRIDE : 0),
        full: fullNum + RICE,
        health: healthNum,
      };
    });
  return [{ ...pot, icon: `icon/${pot.icon}` }, ...brought];
}

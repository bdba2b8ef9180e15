import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { FED_WELL } from './supperAsked';

/** A dish for supper, with its effects. */
export interface Course {
  /** The text of the choice. */
  says: string;
  icon: string;
  /** 元 */
  price: number;
  /** The food in the bag that is used up. */
  itemId?: number;
  feel: number;
  full: number;
  health: number;
  /** What is felt of it until the next evening. */
  buffId?: number;
}

/** The dish cooked by default: half the price of a meal at a counter, and better in company. */
const usual = {
  family: { says: '家常饭', icon: 'pot-of-food', price: 8, feel: 8, full: 40, health: 1 },
  brother: { says: '下两碗面', icon: 'noodle-soup', price: 8, feel: 6, full: 34, health: 0 },
  alone: { says: '下碗面', icon: 'noodle-soup', price: 6, feel: 2, full: 30, health: 0 },
} as const;
/** An hour's pay for everybody at the table, from the day on which food alone costs nobody a thought any more. */
const FEAST = { says: '炖条大鱼', icon: 'icon/stewed-fish', price: 90, feel: 20, full: 60, health: 5, buffId: FED_WELL } as const satisfies Course;
const FEASTS_FROM = 30;
/** The dish of a player without money. */
const GRUEL = { says: '熬锅白粥', icon: 'congee', price: 0, feel: 1, full: 12, health: 0 } as const;
/** Fullness of the rice that goes with food from the bag. */
const RICE = 12;
/** Extra mood for a dish that the player has cooked himself. */
const PRIDE = 4;
/** Food that fills less is not offered. */
const FILLS = 11;
/** Most dishes from the bag. */
const OFFERED = 2;

const held = (id: number): boolean => game.mgrBag.getItemAmount(id) > 0;
/** Tonight's dishes for this company: the default dish, the player's own cooking, then the most filling food of the bag. */
export function coursesFor(guests: readonly string[]): Course[] {
  const company = guests.includes('NPCBrother') ? 'brother' : guests.length > 0 ? 'family' : 'alone';
  const cooked = usual[company];
  // The family eats up nothing of the rent that it pays at nine.
  const spare = game.mgrBag.gold - (company === 'family' ? game.mgrHouseBuy.getBillTonight() : 0);
  const bPoor = spare < cooked.price;
  // With the family supper is free for a player without money.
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
  const bFeast = company !== 'alone' && game.mgrGameTimer.getCurDayIndex() >= FEASTS_FROM && spare >= FEAST.price;
  return [{ ...pot, icon: `icon/${pot.icon}` }, ...(bFeast ? [FEAST, ...brought.slice(0, 1)] : brought)];
}

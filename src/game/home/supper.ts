import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { FED_WELL } from './supperAsked';

/** A dish for supper, with its effects. */
export interface Course {
  /** Text of the choice. */
  says: string;
  icon: string;
  /** 元 */
  price: number;
  /** Id of the food in the bag that is used up. */
  itemId?: number;
  feel: number;
  full: number;
  health: number;
  /** Buff that lasts until the next evening. */
  buffId?: number;
}

/** The usual dish, by the company at the table. It costs half as much as a meal at a counter, and gives more if the player doesn't eat alone. */
const usual = {
  family: { says: '家常饭', icon: 'pot-of-food', price: 8, feel: 8, full: 40, health: 1 },
  brother: { says: '下两碗面', icon: 'noodle-soup', price: 8, feel: 6, full: 34, health: 0 },
  alone: { says: '下碗面', icon: 'noodle-soup', price: 6, feel: 2, full: 30, health: 0 },
} as const;
/**
 * `FEAST`: a big fish for everybody at the table, which costs an hour's wage. `FEASTS_FROM`: the first day on which it is offered, when food has
 * become cheap for the player.
 */
const FEAST = { says: '炖条大鱼', icon: 'icon/stewed-fish', price: 90, feel: 20, full: 60, health: 5, buffId: FED_WELL } as const satisfies Course;
const FEASTS_FROM = 30;
/** The dish of a player without money. */
const GRUEL = { says: '熬锅白粥', icon: 'congee', price: 0, feel: 1, full: 12, health: 0 } as const;
/** Fullness of the rice that goes with food from the bag. */
const RICE = 12;
/** Extra mood for a dish from the bag that the player has cooked. */
const PRIDE = 4;
/** Fullness that food from the bag must give to be offered. */
const MIN_FULLNESS = 11;
/** Dishes from the bag that are offered at most. */
const MAX_BROUGHT = 2;

const held = (id: number): boolean => game.mgrBag.getItemAmount(id) > 0;
/**
 * Returns tonight's choices for this company: the usual dish, a big fish if there is money for it, and food from the bag, with the player's own
 * cooking first.
 */
export function coursesFor(guests: readonly string[]): Course[] {
  const company = guests.includes('NPCBrother') ? 'brother' : guests.length > 0 ? 'family' : 'alone';
  const cooked = usual[company];
  // Supper can't cost money that the family needs for the rent at nine.
  const spare = game.mgrBag.gold - (company === 'family' ? game.mgrHouseBuy.getBillTonight() : 0);
  const bPoor = spare < cooked.price;
  // With the family supper is free for a player without money.
  const pot: Course = bPoor ? (company === 'family' ? { ...cooked, price: 0 } : GRUEL) : cooked;
  const isOwn = (id: number) => cfg.get_i_cook_cookbook_db(id) !== undefined;
  const brought = Object.values(cfg.get_food_db_map())
    .filter(({ id, fullNum, buffId, stunRatio, bTall, bShort }) => fullNum >= MIN_FULLNESS && !buffId && !stunRatio && !bTall && !bShort && held(id))
    .sort((a, b) => Number(isOwn(b.id)) - Number(isOwn(a.id)) || b.fullNum - a.fullNum)
    .slice(0, MAX_BROUGHT)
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

import { common, type Sayings, shoppers } from '#content/goods/shoppers';
import { rows } from '@/cfg';
import { TYPE_BARGAIN_DIALOGUE as SAYS } from '@/game/streetstall/bargaining';
import type { BargainDialogueRow } from '@/game/streetstall/rows';

const FIRST = 712_002_001;
const prices = [1, 2, 3];
/** For each kind of lines: the moment to which they belong, and the numbers of the price. */
const moments: [says: keyof Sayings, type: BargainDialogueRow['type'], rounds: number[]][] = [
  ['passes', SAYS.CUSTOMER_WONT_DUY, [0]],
  ['comes', SAYS.CUSTOMER_WANT_DUY, [0]],
  ['asks', SAYS.CUSTOMER_WANT_DUY_TYPE, [-1]],
  ['wrong', SAYS.CUSTOMER_DUY_TYPE_WRONG, [-1]],
  ['first', SAYS.CUSTOMER_ADD_PRICE, [1]],
  ['second', SAYS.CUSTOMER_ADD_PRICE, [2]],
  ['third', SAYS.CUSTOMER_ADD_PRICE, [3]],
  ['stops', SAYS.CUSTOMER_REFUSE_ADD_PRICE, prices],
  ['stays', SAYS.CUSTOMER_AGREE_DEAL_WITH_ADD_PRICE_FAIL, prices],
  ['goes', SAYS.CUSTOMER_DONT_AGREE_DEAL_WITH_NOT_ADD_PRICE, prices],
  ['buys', SAYS.CUSTOMER_DEAL, prices],
];

/** Customers have lines of their own. One with a single line for a moment also uses those of the street. */
export default rows(
  'bargain_dialogue_db',
  'later',
  shoppers
    .flatMap(({ id: spineId, says }) =>
      moments.flatMap(([moment, type, rounds]) => {
        const own = says[moment] ?? [];
        const lines = own.length > 1 ? own : [...own, ...common[moment]];
        return rounds.flatMap((round) => lines.map((dialogue) => ({ spineId, round, type, dialogue })));
      }),
    )
    .map((row, i): BargainDialogueRow => ({ id: FIRST + i, ...row })),
);

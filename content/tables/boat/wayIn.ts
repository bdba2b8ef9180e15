/*
 * Sets up what the player can do at the pier and with the fisherman: board the boat, or trade
 * finds for goods. `offers` defines each option with its condition and effects, and `talk`
 * attaches options to an NPC by their keys, so a renamed key must change in both places. A trade
 * takes and gives within one `items` effect, where negative amounts are the price.
 */
import { house } from '#content/goods/answering';
import { BAIT } from '#content/goods/fish';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';
import { play_method } from '@/zvframework/Const';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Serves both as the house that answers at the harbour and as the speaker in `talk`.
 */
const PIER = 224;
/** NPC id of 鲁伯, the fisherman with the boat. */
const FISHERMAN = 31;
/**
 * This list builds both the condition and the price of `bringPlanks`: one of each of the six
 * planks is required, and one of each is taken.
 */
const PLANKS = [10_002_525, 10_002_526, 10_002_527, 10_002_528, 10_002_529, 10_002_530];
/**
 * The condition of `bringHooks` asks for 5 and its effect takes 5. Change both together, or the
 * trade could ask for fewer hooks than it takes.
 */
const HOOK = 10_002_519;

export default wayIn({
  answers: [house(PIER, 'BuildingHarbour')],
  offers: {
    goOnBoard: {
      id: 516_222_010,
      name: '上船',
      Condition: 'FLOODSTAGE>=4',
      effects: [opens('vWorkStartDialog', { playMethodId: play_method.fishing })],
    },
    /** 鲁伯 buys the planks of the old ship. */
    bringPlanks: {
      id: 516_222_020,
      name: '还他一条船',
      Condition: PLANKS.map((id) => `ITEM(${id})>0`).join('&&'),
      effects: [
        {
          do: 'items',
          list: [...PLANKS.map((id): [number, number] => [id, -1]), [Item.ITEM_ID_GOLD, 240], [Item.ITEM_ID_SUPER_ULTRASOUND, 2]],
        },
        { do: 'say', who: 'npc', texts: ['永……兴……号。六块，都在。你听，它在喘气呢！', '这块有脚印的，是我的。那年我鞋大。'] },
      ],
    },
    bringHooks: {
      id: 516_222_030,
      name: '还他五个鱼钩',
      Condition: `ITEM(${HOOK})>=5`,
      effects: [
        {
          do: 'items',
          list: [
            [HOOK, -5],
            [BAIT.corn, 3],
          ],
        },
        { do: 'say', who: 'npc', texts: ['这个是我的，这个也是。……每个钩上，都跑过一条八斤的。'] },
      ],
    },
  },
  talk: [
    [PIER, '', ['新港码头。缆绳是新的，船是拼的，海还是那个海。', '岸边一排靴子，都是左脚。右脚的在水里。'], ['goOnBoard']],
    [FISHERMAN, '', [], ['bringPlanks', 'bringHooks']],
  ],
});

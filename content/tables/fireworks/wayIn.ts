/*
 * Connects the seller's cart and the launching rack to their lines and dialogs. Clicking either
 * place leads through `answers` to its entry in `talk`, which ends with the keys of the offers to
 * show.
 */
import { house, thing } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

/**
 * `answers` and `talk` must use the same id for a place, hence the constants.
 */
const CART = 231;
const RACK = 232;

/**
 * Both previews open the same dialog and differ only in `idx`. Buying alone has a condition,
 * `YEARSTREET==1`. The seller's lines begin with an expression such as `/smile`; the rack has no
 * speaker, so its lines have none.
 */
export default wayIn({
  answers: [house(CART, 'BuildingFireworksSaler'), thing(RACK, 'BuildingFireworksEmitter', '烟花架')],
  speakers: { fireworks: ['老轰', 'NPCFireworks'] },
  thanks: [[19_000_105, 'fireworks/happy', '原来是那样的……我在底下听了三十年，今天算是看见了。']],
  offers: {
    buyFireworks: {
      id: 529_011_010,
      name: '买烟花',
      Condition: 'YEARSTREET==1',
      does: ['MSG_YEAR2024_FIREWORKS_PLAY'],
      effects: [opens('v2024YearFireworksSaleDialog')],
    },
    seeNight: { id: 529_011_020, name: '看背景·夜色', effects: [opens('v2024YearFireworksPreviewDialog', { idx: 0 })] },
    seeFireworks: { id: 529_011_030, name: '看背景·烟花', effects: [opens('v2024YearFireworksPreviewDialog', { idx: 1 })] },
    setRack: { id: 529_011_040, name: '上架点火', effects: [opens('v2024YearFireworksEmitDialog')] },
  },
  talk: [
    [
      CART,
      'NPCFireworks',
      [
        // These lines hide the secret orders.
        '/shy 在下面，你低头。……响完了没有？',
        '/smile 我卖了三十年，一支也没看见过。都说好看。你说呢？',
        '/talk 一只狗，一只猫，再一只狗。我说的不是打架，是放的顺序。',
        '/talk 骑上车，撑开伞，到家有热包子。后面那声汽笛，可不是我卖的。',
        '/smile 福到一次，是福到。接着再到一次，人就齐了。',
        '/wow 鱼要跳过镇子，落在柳树后头。跳过去的，就不叫鱼了。',
        '/talk 两笼包子夹一条鱼，再撒一把星星。这顿饭，在天上吃。',
        '/shy 先有星星，再有柳树。兔子来了，猫来了，最后有人动了心。那就是一个镇子。',
        '/talk 天上掉下来的礼盒，别踩。里头有时候是一整张夜景，你一进门就看得见。',
        '/smile 放慢了，它就忘了。趁上一支还亮着，点下一支。',
      ],
      ['buyFireworks', 'seeNight', 'seeFireworks'],
    ],
    [RACK, '', ['六根管子，从左往右响。放对了头，后面那根会自己嗡嗡叫。', '架子上刻着一行小字：点完往后退。再退。'], ['setRack']],
  ],
});

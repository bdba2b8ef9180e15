/*
 * Builds the full screen for the dragon's progress: the keeper at the left, the player's own wood
 * in the middle, the town's blackboard at the right, and the strip of personal rewards below. The
 * view writes the numbers and switches groups on and off. On the board two pairs share one place:
 * the lines before and after the dragon is finished, and the next reward and the line that
 * everything is given out. The view has to show just one of each pair.
 */
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { hex } from '@/kit/style';
import { area, bubble, color, group, icon, image, mainButton, okButton, panel, picture, plainButton, row, say, text, touchable } from '@/kit/words';

/**
 * Ordinary writing on the board.
 */
const CHALK = hex('#fff6d8');
/**
 * Sets off the percentage and the line for the finished dragon from the rest of the writing.
 */
const YELLOW = hex('#ffd97a');

/** The blackboard with the town's total. */
const board = area({ width: 440, height: 290 }, [
  picture('game/newyear/board', { width: 440, height: 298, x: 0, y: -4 }),
  say('全镇一起扎龙', 'title', { color: CHALK, x: -104, y: 100 }),
  text('labelServerProgress', 'bigNumber', { size: 40, color: YELLOW, x: 128, y: 92 }),
  text('labelServerDragonWoodNum', 'bigNumber', { color: CHALK, x: 0, y: 44 }),
  group('nodeBeforeOpen', say('扎好那天，戏台就搭起来。', 'label', { color: CHALK }), { x: 0, y: 8 }),
  group('nodeOpen', say('龙扎好了！戏台也搭好了!', 'label', { color: YELLOW }), { x: 0, y: 8 }),
  touchable(
    'buttonNextServerReward',
    area({ width: 260, height: 84 }, [
      bubble('card', [], { width: 260, height: 78, x: 0, y: 0 }),
      image('spriteNextServerProgressReward', 52, { x: -92, y: 2 }),
      text('labelNextServerProgressRewardNum', 'number', { x: -56, y: -16 }),
      say('到了就分给大家', 'note', { x: 34, y: 14 }),
      text('labelNextServerProgress', 'title', { x: 34, y: -14 }),
      group('nodeNextServerProgressRewardLock', icon('locked', 28), { x: 104, y: 0 }),
    ]),
    { x: -54, y: -62 },
  ),
  group('nodeReceivedAllReward', say('分完了，一人一份。', 'name', { color: CHALK }), { x: -54, y: -62 }),
  touchable('buttonColth', icon('cloth-festive', 72), { x: 138, y: -58 }),
]);

/**
 * Positions are measured from the centre of the 984 by 492 area. The board spans 34 to 474 across
 * and ends at -49, and the strip begins at -54, which leaves 5 between them. In the strip, cells
 * of 76 with no gap let the pieces of the dragon's body join without a break, and the list's
 * padding of 25 leaves room for the end pieces that stick out of the first and last cell. The head
 * overlaps the list by 5. The tip comes last, hidden, and reaches over the other groups when it is
 * shown.
 */
export default fullScreenDialog({ title: '龙扎到哪儿了', ground: 'game/newyear/street' }, [
  area({ width: 984, height: 492 }, [
    standing('keeper', { who: 'YearLampMaker', says: '', face: 'happy' }, { width: 210, widest: 190, x: -392, y: 40 }),
    group(
      'nodeOwn',
      panel(
        [
          row([image('spriteDragonWood', 58), text('labelDragonWoodNum', 'bigNumber'), say('块在你包里', 'label')], { gap: 8 }),
          mainButton('buttonUse', '交给龙', { width: 220, height: 64 }),
          touchable(
            'buttonAd',
            bubble('button-ok', [icon('clapper-board', 30), text('labelAd', 'title', { color: color.white })], {
              row: true,
              width: 220,
              height: 52,
              gap: 8,
              justify: 'center',
              padding: { bottom: 6 },
            }),
          ),
          text('labelAdLeft', 'note'),
        ],
        { width: 262, height: 268, gap: 10, justify: 'center' },
      ),
      { x: -124, y: 96 },
    ),
    group('nodeBoard', board, { x: 254, y: 96 }),
    group(
      'nodeStrip',
      panel(
        [
          row(
            [
              row([say('你一共交了', 'label'), text('labelSubmittedDragonWood', 'bigNumber'), say('块', 'label')], { gap: 6 }),
              row(
                [
                  text('labelActivityTime', 'note'),
                  plainButton('buttonTip', '怎么玩', { width: 94, height: 44, size: 17 }),
                  okButton('buttonOneKeyTake', '全部领取', { width: 124, height: 44 }),
                ],
                {
                  gap: 14,
                },
              ),
            ],
            { width: 948, height: 46, spread: true },
          ),
          row(
            [
              picture('game/newyear/dragonHead', { width: 104, height: 90 }),
              list('nodeList', { width: 826, height: 104, cell: [76, 100], rows: 1, gap: 0, padding: 25 }),
            ],
            {
              gap: -5,
            },
          ),
        ],
        { width: 984, height: 192, gap: 4, padding: { left: 16, right: 16, top: 12, bottom: 12 } },
      ),
      { x: 0, y: -150 },
    ),
    group('nodeTip', bubble('toast', [text('labelTip', 'label', { color: color.white, width: 420, textAlign: 'center' })], { padding: 20 }), {
      x: 150,
      y: -10,
      hidden: true,
    }),
  ]),
]);

import { windowDialog } from '@/kit/screens';
import { area, card, column, group, image, mainButton, picture, say, text } from '@/kit/words';

const melon = (n: number, x: number, y: number) => picture(`game/blocks/melon${n}`, { x, y });

/** Shows the game in motion, so that players know what the videos are for. */
export default windowDialog({ title: '顶门', width: 560, gap: 14, keeper: { who: 'NPCGodizhulaotou', says: '门关一下，有风。', at: 'street' } }, [
  card(
    [
      area({ width: 480, height: 150 }, [
        picture('game/blocks/door', { width: 22, height: 150, x: -90, y: 0 }),
        image('spriteMelon1', 38, { path: 'game/blocks/melon1', x: 160, y: 52 }),
        image('spriteMelon2', 38, { path: 'game/blocks/melon4', x: 110, y: 52 }),
        image('spriteMelon3', 38, { path: 'game/blocks/melon3', x: 60, y: 52 }),
        melon(2, -58, -54),
        ...[0, 1, 2, 3, 1, 2].map((kind, i) => picture(`game/blocks/crate${kind}`, { x: -10 + 48 * (i % 3), y: i < 3 ? 6 : -44 })),
      ]),
    ],
    { padding: 8 },
  ),
  column(
    [
      say('一车西瓜要进门。换一换筐子，三样一样的掉出来，西瓜就掉进洞里。门顶住一分钟就算赢。', 'label', { width: 460, textAlign: 'center' }),
      group('nodeLocked', column([say('门锈住了，搭三把手才开。开了就一直能玩。', 'label'), text('labelUnlockProgress', 'title')], { gap: 6 }), {}),
    ],
    {
      gap: 6,
    },
  ),
  mainButton('buttonAd', '搭把手', { width: 180, height: 54, icon: 'video' }),
  mainButton('buttonEnter', '顶住！', { width: 180, height: 54 }),
]);

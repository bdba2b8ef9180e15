import { area, bubble, group, icon, mainButton, picture, plainButton, say, text } from '@/kit/words';
import { person, stage } from '@/world/playlet/playletStage';
import { hints } from '../scenes/hints';

const PICTURES = [0, 1, 2, 3, 4, 5, 6] as const;

export default stage(
  { ground: 'game/abroad/square' },
  [person('nodeRole', { x: -446, y: -96 }), person('nodeSeller', { x: 350, y: -70 })],
  [],
  [
    group(
      'nodePics',
      area(
        {},
        PICTURES.map((n) => picture(`game/abroad/photo${n}`, { x: 0, y: 0 })),
      ),
      { x: 0, y: 34 },
    ),
    group('nodeRight', picture('game/abroad/right'), { x: 190, y: 130, hidden: true }),
    group('nodeWrong', picture('game/abroad/wrong'), { x: 190, y: 130, hidden: true }),
    group(
      'nodeJudge',
      bubble(
        'panelSmall',
        [say('她在这儿吗？', 'title'), mainButton('buttonYes', '在这儿', { height: 56 }), plainButton('buttonNo', '不是这张', { height: 56 })],
        {
          row: true,
          gap: 18,
          padding: { left: 26, right: 22, top: 12, bottom: 16 },
        },
      ),
      { x: 0, y: -216, hidden: true },
    ),
    group(
      'nodeRestCount',
      bubble(
        'pill',
        [
          icon('red-heart', 28),
          text('labelRestCount', 'title', { first: '3次' }),
          icon('framed-picture', 30),
          text('labelRestRound', 'title', { first: '7张' }),
        ],
        {
          row: true,
          gap: 8,
          padding: { left: 16, right: 18, top: 6, bottom: 10 },
        },
      ),
      { x: 0, y: 246, hidden: true },
    ),
    ...hints('buttonMoon', 'crescent-moon', '问月亮'),
  ],
);

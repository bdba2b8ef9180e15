import { color } from '@/kit/style';
import { area, bubble, group, image, picture, plainButton, row, spot, text, touchable } from '@/kit/words';

const GROUND = { width: 1440, height: 576 } as const;
const age = (years: '12' | '18') => picture(`2d/ui/kit/age${years}`, { width: 36, height: 46 });

export default area({ width: 1024, height: 576 }, [
  image('spriteBackGround', GROUND, { x: 0, y: 0 }),
  spot('nodeFireworks', { x: 0, y: 0 }),
  group(
    'nodeLogo',
    area({ width: 300, height: 170 }, [
      picture('scene/title/logo', { x: 0, y: 10 }),
      group('nodeEdition', bubble('plateRed', [text('labelEdition', 'title', { color: color.white, size: 18 })], { padding: 8 }), { x: 0, y: -78 }),
    ]),
    {
      x: -330,
      y: 186,
      anchor: 'LLT',
    },
  ),
  group('nodeHeroes', picture('scene/title/heroes'), { x: -270, y: -124 }),
  row(
    [
      touchable('buttonAge', area({ width: 44, height: 46 }, [group('nodeAge12', age('12')), group('nodeAge18', age('18'))])),
      plainButton('buttonJumpLeisureSubject', '更多', { width: 96 }),
      plainButton('buttonChatGroup', '玩家群', { width: 96 }),
      plainButton('buttonTiktokGroup', '粉丝群', { width: 96 }),
      plainButton('buttonBugFeedback', '反馈', { width: 96 }),
      plainButton('buttonUpdateNotice', '公告', { width: 96 }),
      plainButton('buttonSetting', '设置', { width: 96 }),
    ],
    { x: 42, y: -252, width: 900, justify: 'end', gap: 12, anchor: 'LRB' },
  ),
]);

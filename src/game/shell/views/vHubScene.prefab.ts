import { area, image, plainButton, row, spot } from '@/kit/words';
import { ageBadge, heroes, titleLogo } from '../titleParts';

const GROUND = { width: 1440, height: 576 } as const;

export default area({ width: 1024, height: 576 }, [
  image('spriteBackGround', GROUND, { x: 0, y: 0 }),
  spot('nodeFireworks', { x: 0, y: 0 }),
  titleLogo,
  heroes({ x: -270, y: -124 }),
  row(
    [
      ageBadge,
      plainButton('buttonJumpLeisureSubject', '更多', { width: 96 }),
      plainButton('buttonChatGroup', '玩家群', { width: 96 }),
      plainButton('buttonTiktokGroup', '粉丝群', { width: 96 }),
      plainButton('buttonBugFeedback', '反馈', { width: 96 }),
      plainButton('buttonRecordFile', '存档', { width: 96 }),
      plainButton('buttonUpdateNotice', '公告', { width: 96 }),
      plainButton('buttonSetting', '设置', { width: 96 }),
    ],
    { x: 42, y: -252, width: 900, justify: 'end', gap: 12, anchor: 'LRB' },
  ),
]);

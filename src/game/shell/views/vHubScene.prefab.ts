import { area, group, picture, plainButton, row, touchable } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group('nodeBackGround', picture('scene/title/ground'), { x: 0, y: 0 }),
  picture('scene/title/logo', { x: -330, y: 196, anchor: 'LLT' }),
  group('nodeHeroes', picture('scene/title/heroes'), { x: -270, y: -124 }),
  row(
    [
      touchable('buttonAge', area({ width: 44, height: 46 }, [picture('2d/ui/kit/age12', { width: 36, height: 46 })])),
      plainButton('buttonBugFeedback', '反馈', { width: 96 }),
      plainButton('buttonUpdateNotice', '公告', { width: 96 }),
      plainButton('buttonSetting', '设置', { width: 96 }),
    ],
    { x: 320, y: -252, gap: 12, anchor: 'LRB' },
  ),
]);

import { area, bubble, deco, group, icon, pill, say, text, touchable } from '@/kit/words';
import { beginning, crewHudParts, finish, inHand, slot, way } from '../site/crewHudParts';

/** Arrow button that shows other tools of the stock. */
const turn = <const N extends string>(field: N, arrow: string) => touchable(field, area({ width: 48, height: 80 }, [deco(arrow, { x: 0, y: 0 })]));

export default area({ width: 1024, height: 576 }, [
  ...crewHudParts('project'),
  group(
    'nodePhase',
    bubble('plate', [text('labelPhase', 'heading', { size: 24 })], { width: 156, height: 46, padding: { left: 8, right: 8, top: 6, bottom: 10 } }),
    {
      x: -206,
      y: 254,
      anchor: 'LT',
    },
  ),
  way(66, 372),
  group('nodeTime', pill('labelDate', 'alarm-clock', { width: 118 }), { x: 327, y: 257, anchor: 'LRT' }),
  group('spriteTime', bubble('badge', [say('加班', 'note', { color: 0xffffff })], { padding: { left: 8, right: 8, top: 1, bottom: 2 } }), {
    x: 358,
    y: 230,
    anchor: 'LRT',
    hidden: true,
  }),
  finish(),
  group(
    'nodeEmergency',
    bubble('plateRed', [icon('thermometer', 28), text('labelEmergencyTip', 'title', { color: 0xffffff })], {
      row: true,
      gap: 8,
      padding: { left: 18, right: 22, top: 8, bottom: 12 },
    }),
    { x: 50, y: 172, hidden: true },
  ),
  group(
    'nodeBaoAnBubble',
    bubble('speech', [say('楼上楼下都亮灯了……收工吧！', 'title')], { padding: { left: 18, right: 18, top: 10, bottom: 14 } }),
    {
      x: 130,
      y: 96,
      hidden: true,
    },
  ),
  group(
    'nodeTools',
    bubble('panel', [turn('buttonPrev', 'arrowLeft'), slot(1), slot(2), slot(3), turn('buttonNext', 'arrowRight')], {
      row: true,
      gap: 10,
      padding: { left: 12, right: 12, top: 8, bottom: 12 },
    }),
    { x: -60, y: -232, anchor: 'LB', hidden: true },
  ),
  inHand(),
  beginning('今天盖多少，明天都还在'),
]);

import { area, bubble, deco, group, icon, pill, say, text, touchable } from '@/kit/words';
import { endBanner } from '@/world/stage/endBanner';
import { beginning, crewHudParts, finish, helper, inHand, slot, way } from '../site/crewHudParts';

export default area({ width: 1024, height: 576 }, [
  ...crewHudParts('shift'),
  way(-76, 408),
  group('nodeTime', pill('labelLeftTime', 'stopwatch', { width: 118 }), { x: 198, y: 257, anchor: 'LT' }),
  group('nodeProfit', pill('labelProfit', 'coin', { width: 118 }), { x: 330, y: 257, anchor: 'LT' }),
  finish(),
  helper(),
  group(
    'nodeTools',
    area({ width: 386, height: 100 }, [
      group(
        'nodeToolBg',
        bubble(
          'panel',
          [
            slot(1),
            slot(2),
            slot(3),
            // Place of the next box of tools. The slots never move when it comes.
            area({ width: 76, height: 76 }, [
              bubble('insetLight', [], { width: 76, height: 76, x: 0, y: 0 }),
              icon('toolbox', 28, { x: 0, y: 10 }),
              say('下一箱', 'note', { x: 0, y: -17 }),
              group(
                'nodeNewTools',
                touchable(
                  'buttonNewTools',
                  area({ width: 76, height: 76 }, [
                    deco('round76-main'),
                    icon('toolbox', 36, { x: 0, y: 10 }),
                    say('新工具', 'note', { x: 0, y: -17 }),
                  ]),
                ),
                { x: 0, y: 0, hidden: true },
              ),
              group(
                'nodeRefreshTool',
                touchable(
                  'buttonRefreshTool',
                  area({ width: 76, height: 76 }, [
                    deco('round76-blue'),
                    icon('counterclockwise-arrows-button', 32, { x: 0, y: 10 }),
                    say('换一批', 'note', { x: 0, y: -17, color: 0xffffff }),
                    icon('video', 24, { x: 28, y: 28 }),
                  ]),
                ),
                { x: 0, y: 0 },
              ),
            ]),
          ],
          { row: true, gap: 8, padding: { left: 14, right: 14, top: 8, bottom: 12 } },
        ),
      ),
    ]),
    { x: -60, y: -232, anchor: 'LB' },
  ),
  inHand(),
  // Room for a fourth tool, which no shift brings yet.
  group('nodeFourth', slot(4), { x: 0, y: 0, hidden: true }),
  group(
    'nodeCost',
    bubble('pill', [icon('toolbox', 34), say('工具', 'label'), text('labelCost', 'number')], {
      row: true,
      gap: 8,
      width: 178,
      height: 38,
      padding: { left: 6, right: 12, top: 2, bottom: 4 },
    }),
    { x: -409, y: -253, anchor: 'LLB' },
  ),
  endBanner({ y: 60 }),
  beginning('你不搬砖，你看人：谁累了，给他要的'),
]);

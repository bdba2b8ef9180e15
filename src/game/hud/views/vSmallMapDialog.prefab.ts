import { piece } from '@/kit/piece';
import { upArrow } from '@/kit/pointOut';
import { area, backButton, bubble, column, group, icon, image, mainButton, okButton, say, spot, text } from '@/kit/words';
import { openSky } from '@/world/stage/StageWeather';

// The player's portrait, small enough to leave the names around it readable.
const face = bubble('panelSmall', [image('spriteFace', 34)], {
  width: 42,
  height: 45,
  padding: { left: 4, right: 4, top: 4, bottom: 7 },
  x: 0,
  y: -44,
});
const home = bubble('panelSmall', [icon('house', 28)], {
  width: 38,
  height: 41,
  padding: { left: 5, right: 5, top: 5, bottom: 8 },
  x: 0,
  y: -24,
});
/** Points up at the player's position from below, because the names of places are above it. */
const arrow = piece(() => upArrow.build().setPosition(0, -16));

/** The small map of the town. The middle of `nodeRoot` is where the two halves of the picture meet. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeRoot',
    area({}, [
      image('spriteBg1', { width: 0, height: 0 }, { x: 0, y: 0 }),
      image('spriteBg2', { width: 0, height: 0 }, { x: 0, y: 0 }),
      spot('nodeWater'),
      spot('nodeMarks'),
      group('nodeHome', area({}, [home]), { hidden: true }),
      group('nodePoint', area({}, [arrow, face])),
    ]),
  ),
  openSky,
  group(
    'nodeTitle',
    bubble('plate', [say('永兴地图', 'heading', { size: 24 })], { width: 190, height: 44, padding: { left: 10, right: 10, top: 4, bottom: 8 } }),
    {
      x: 0,
      y: 254,
      anchor: 'LT',
    },
  ),
  group(
    'nodePlace',
    bubble(
      'panelSmall',
      [
        column([text('labelPlace', 'name'), text('labelHours', 'body', { width: 250, textAlign: 'left' })], { items: 'start', gap: 2 }),
        mainButton('buttonGo', '前往', { width: 118, height: 52 }),
      ],
      { row: true, width: 430, gap: 14, padding: { left: 20, right: 16, top: 12, bottom: 16 } },
    ),
    { x: 0, y: -218, anchor: 'LB', hidden: true },
  ),
  okButton('buttonHome', '回家', { x: 440, y: -240, width: 120, anchor: 'LRB', hidden: true }),
  backButton('buttonClose', { x: -468, y: 250, anchor: 'LLT' }),
]);

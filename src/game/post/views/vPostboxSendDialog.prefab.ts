/*
 * Lays out the writing screen of 1024 by 576, with the player and pencil at the left, the letter
 * in the middle and the postbox at the right. The lines of the letter are touchable areas, so a
 * press on one opens the dialog that fills it.
 */
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { area, at, blueButton, bubble, group, image, mainButton, picture, pill, say, spot, text, touchable } from '@/kit/words';
import { head, INK, onSheet, sheet } from '../sheet';

/**
 * nodeDigits starts empty and the view adds the digits. The view subtracts the same 185 from their
 * x, so the two numbers must change together. labelContent begins at y 48, about the upper edge of
 * its area (94 / 2 = 47), because the view anchors the text at its top. The list just holds three
 * items: 3 × 84 + 2 × 8 + 2 × 1 = 270 of 272.
 */
const letter = sheet('game/post/sheet', [
  spot('nodeDigits', onSheet(185, 37)),
  touchable('buttonAccount', area({ width: 330, height: 60 }, [text('labelAccount', 'note', { size: 14, x: 0, y: -29 })]), onSheet(185, 43)),
  touchable('buttonPre', area({ width: 404, height: 34 }, [text('labelPre', 'name', { ...INK, width: 400, x: 0, y: 0 })]), onSheet(230, 110)),
  touchable(
    'buttonContent',
    area({ width: 404, height: 94 }, [text('labelContent', 'name', { ...INK, width: 400, lineHeight: 32, x: 0, y: 48 })]),
    onSheet(230, 178),
  ),
  list('nodeList', { width: 272, height: 86, cell: [84, 84], rows: 1, gap: 8, padding: 1, ...onSheet(168, 289) }),
  blueButton('buttonRandom', '随机寄', { width: 104, height: 62, ...onSheet(388, 289) }),
]);

/** The postbox, with eyes that follow the player's choices. */
const box = area({ width: 280, height: 456 }, [
  picture('game/post/box', here),
  image('spriteMouth', { width: 164, height: 124 }, { x: 0, y: -44, path: 'game/post/slot' }),
  group('nodeEyes', area({ width: 0, height: 0 }, [picture('game/post/pupil', { x: -38, y: 0 }), picture('game/post/pupil', { x: 38, y: 0 })]), {
    x: -2,
    y: 70,
  }),
  group('nodeLids', area({ width: 0, height: 0 }, [picture('game/post/lid', { x: -38, y: 0 }), picture('game/post/lid', { x: 38, y: 0 })]), {
    x: -2,
    y: 70,
    hidden: true,
  }),
  group('nodeBrows', area({ width: 0, height: 0 }, [picture('game/post/brow', { x: -42, y: 0 }), picture('game/post/brow', { x: 42, y: 0 })]), {
    x: -2,
    y: 116,
  }),
]);

/**
 * The view relies on some of these places. nodeFolded starts exactly where nodeSheet lies, so that
 * the one can replace the other when the letter is sent. Moving nodeBox also means changing MOUTH
 * in the view, the point to which the folded letter flies.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/post/square', here),
  group('nodeBox', box, at(868, 344)),
  group('nodeSheet', letter, at(525, 272)),
  spot('nodeSpine', at(138, 590)),
  group('nodePencil', picture('game/post/pencil', here), at(262, 404)),
  group('nodeFolded', picture('game/post/folded', here), { ...at(525, 272), hidden: true }),
  group(
    'nodeSays',
    bubble('speech', [text('labelSays', 'title', { width: 190, textAlign: 'center' })], {
      speaker: 'below',
      aside: 50,
      padding: { left: 14, right: 14, top: 9, bottom: 11 },
    }),
    at(826, 72),
  ),
  ...head('写信'),
  pill('labelEnvelope', 'incoming-envelope', { width: 108, ...at(220, 37), anchor: 'LLT' }),
  pill('labelToday', 'calendar', { width: 128, ...at(348, 37), anchor: 'LLT' }),
  group(
    'nodeAccount',
    bubble('pill', [say('我的邮编', 'note'), text('labelMyAccount', 'number')], { row: true, gap: 8, height: 34, padding: { left: 14, right: 14 } }),
    {
      ...at(530, 37),
      anchor: 'LLT',
    },
  ),
  mainButton('buttonSend', '寄 出', { width: 236, height: 66, size: 28, icon: 'envelope', ...at(588, 534) }),
]);

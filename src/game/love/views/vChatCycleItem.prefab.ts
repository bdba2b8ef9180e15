import { area, bubble, group, icon, image, plainButton, text } from '@/kit/words';

const size = { width: 284, height: 226 } as const;

/** A post: picture and text, the likes, and the player's comment. */
export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  text('labelDay', 'name', { width: 40, textAlign: 'center', x: -112, y: 88 }),
  text('labelMonth', 'note', { width: 44, textAlign: 'center', x: -112, y: 66 }),
  image('spritePicture', 52, { x: -112, y: 20 }),
  text('labelContent', 'label', { width: 202, height: 108, textAlign: 'left', size: 16, lineHeight: 21, x: 30, y: 46 }),
  icon('red-heart', 18, { x: -122, y: -32 }),
  text('labelLike', 'note', { width: 40, textAlign: 'left', x: -86, y: -32 }),
  plainButton('buttonLike', '赞', { width: 62, height: 44, x: 6, y: -30 }),
  plainButton('buttonComment', '评论', { width: 76, height: 44, x: 88, y: -30 }),
  group(
    'nodeComment',
    area({ width: 262, height: 44 }, [
      text('labelComment', 'note', { width: 262, textAlign: 'left', overflow: 'shrink', x: 0, y: 11 }),
      text('labelReply', 'note', { width: 262, textAlign: 'left', overflow: 'shrink', x: 0, y: -11 }),
    ]),
    { x: 0, y: -80 },
  ),
]);

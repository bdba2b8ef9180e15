import { card, column, group, icon, image, plainButton, row, space, text } from '@/kit/words';

const WIDTH = 262;

export default card(
  [
    row([text('labelDay', 'name'), text('labelMonth', 'note')], { gap: 4 }),
    text('labelContent', 'label', { width: WIDTH }),
    image('spritePicture', { width: 150, height: 100 }),
    row(
      [
        icon('red-heart', 18),
        text('labelLike', 'note'),
        space(),
        plainButton('buttonLike', '赞', { width: 62 }),
        plainButton('buttonComment', '评论', { width: 74 }),
      ],
      {
        width: WIDTH,
      },
    ),
    group(
      'nodeComment',
      column([text('labelComment', 'note', { width: WIDTH }), text('labelReply', 'note', { width: WIDTH })], { items: 'start', gap: 2 }),
    ),
  ],
  { width: 284, items: 'start', gap: 6, padding: 10 },
);

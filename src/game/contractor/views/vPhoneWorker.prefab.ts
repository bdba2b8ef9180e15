import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { ownFace, phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, blueButton, bubble, flat, group, icon, image, plainButton, say, spot, text } from '@/kit/words';

const size = { width: 288, height: 388 } as const;
const option = { width: 284, height: 44, size: 18, x: 0 } as const;

/** A photograph on the wall of the dormitory, held by a strip of tape. */
const photo = <const N extends 1 | 2 | 3 | 4>(n: N, wall: number) =>
  group(
    `nodeWoker${n}`,
    area({ width: 138, height: 186 }, [
      bubble('insetLight', [], { width: 138, height: 186, x: 0, y: 0 }),
      flat(wall, { width: 122, height: 94, x: 0, y: 38 }),
      image(`spriteWoker${n}`, { width: 104, height: 94 }, { x: 0, y: 38 }),
      group(`nodeSicking${n}`, icon('thermometer', 36), { x: 44, y: 66, hidden: true }),
      flat(0xf3dfa8, { width: 52, height: 16, x: 0, y: 92, opacity: 220 }),
      text(`labelDesc${n}`, 'note', { width: 124, height: 74, x: 0, y: -50, size: 14, lineHeight: 18, textAlign: 'center' }),
    ]),
    { x: n % 2 ? -74 : 74, y: n < 3 ? 98 : -100 },
  );

export default phonePage({ title: '工友圈', tint: 0x3f8fc4 }, [
  area(size, [
    group(
      'nodePageWorkerChatMain',
      area(size, [
        list('nodeWorkerWeChatList', { width: 292, height: 326, cell: [284, 68], gap: 8, padding: 4, x: 0, y: 30 }),
        ownFace,
        group(
          'nodeNobody',
          emptyPage(
            { who: 'NPCGongtou', says: '没人跟你干？先跟我干。', missing: 'rescue-workers-helmet', leads: '去工地', to: 'NPCGongtou' },
            { width: 272, height: 306 },
          ),
          { x: 0, y: 41 },
        ),
        blueButton('buttonWorkerLife', '宿舍墙上', { icon: 'framed-picture', width: 200, height: 48, x: 0, y: -164 }),
      ]),
      { x: 0, y: 0 },
    ),
    group(
      'nodePageWorkerChatContent',
      area(size, [
        spot('nodeWorkerChatScrollView', { width: 288, height: 238, x: 0, y: 75 }),
        flat(color.paper2, { width: 308, height: 158, x: 0, y: -124 }),
        group('nodeQuiet', say('该说的都说了，他歇着呢', 'note'), { x: 0, y: -121, hidden: true }),
        plainButton('buttonWorkerOption1', '…', { ...option, label: 'labelOption1', y: -72 }),
        plainButton('buttonWorkerOption2', '…', { ...option, label: 'labelOption2', y: -121 }),
        plainButton('buttonWorkerOption3', '…', { ...option, label: 'labelOption3', y: -170 }),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
    group('nodePageWorkerLife', area(size, [photo(1, 0xffd9a8), photo(2, 0xbfe6f7), photo(3, 0xcfe0c8), photo(4, 0xf7dcc0)]), {
      x: 0,
      y: 0,
      hidden: true,
    }),
  ]),
]);

import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { ownFace, phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, bubble, flat, group, image, plainButton, say, spot, text, touchable } from '@/kit/words';

const size = { width: 288, height: 388 } as const;
/** One of two comments to choose for a picture. */
const answer = <const N extends 1 | 2>(n: N, y: number) =>
  touchable(
    `buttonCycleAnswer${n}`,
    area({ width: 268, height: 50 }, [
      bubble('card', [], { width: 268, height: 50, x: 0, y: 0 }),
      text(`labelCycleAnswer${n}`, 'label', { width: 244, x: 0, y: 2 }),
    ]),
    { x: 0, y },
  );
const option = { width: 140, height: 44, size: 17 } as const;

export default phonePage({ title: '街坊聊', tint: color.leaf }, [
  area(size, [
    group(
      'nodePageChatMain',
      area(size, [
        list('nodeWeChatList', { width: 288, height: 388, cell: [284, 68], gap: 8, padding: 4 }),
        ownFace,
        group(
          'nodeNobody',
          emptyPage(
            { who: 'TalentMarket', says: '手机里没人，街上全是人。', missing: 'speech-balloon', leads: '去人才市场', to: 'BuildingTalentMarket' },
            { width: 272, height: 340 },
          ),
          { x: 0, y: -14 },
        ),
      ]),
      { x: 0, y: 0 },
    ),
    group(
      'nodePageChatFriendCycle',
      area(size, [
        flat(color.paper2, { width: 308, height: 84, x: 0, y: 160 }),
        image('spriteCycleIcon', 64, { x: -104, y: 160 }),
        text('labelCycleNickName', 'name', { width: 180, textAlign: 'left', x: 26, y: 174 }),
        text('labelCycleMood', 'note', { width: 190, textAlign: 'left', x: 31, y: 148 }),
        list('nodeWeChatCycleList', { width: 292, height: 306, cell: [284, 226], gap: 8, padding: 4, x: 0, y: -40 }),
        group('nodeNoCycle', say('她还没有给大家看过什么', 'note'), { x: 0, y: 20 }),
        group(
          'nodeCycleAnswer',
          area({ width: 308, height: 188 }, [
            flat(color.paper2, { width: 308, height: 188, x: 0, y: 0 }),
            answer(1, 58),
            answer(2, 0),
            plainButton('buttonCancleCycleAnswer', '不说了', { width: 140, height: 44, size: 17, x: 0, y: -58 }),
          ]),
          { x: 0, y: -104, hidden: true },
        ),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
    group(
      'nodePageChatContent',
      area(size, [
        spot('nodeChatScrollView', { width: 288, height: 284, x: 0, y: 52 }),
        flat(color.paper2, { width: 308, height: 106, x: 0, y: -149 }),
        plainButton('buttonOption1', '…', { ...option, label: 'labelOption1', x: -73, y: -122 }),
        plainButton('buttonOption2', '…', { ...option, label: 'labelOption2', x: 73, y: -122 }),
        plainButton('buttonOption3', '…', { ...option, label: 'labelOption3', x: -73, y: -172 }),
        plainButton('buttonChatBreaking', '分手', { width: 62, height: 44, size: 15, x: 112, y: 229 }),
        plainButton('buttonBackChatContent', '放下手机', { ...option, x: 73, y: -172 }),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
  ]),
]);

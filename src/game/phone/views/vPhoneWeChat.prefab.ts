import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { ownFace, phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, flat, group, plainButton, spot } from '@/kit/words';

const size = { width: 288, height: 388 } as const;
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
            { who: 'TalentMarket', says: '手机里没人，街上全是人。', leads: '去人才市场', to: 'BuildingTalentMarket' },
            { width: 272, height: 340 },
          ),
          { x: 0, y: -14 },
        ),
      ]),
      { x: 0, y: 0 },
    ),
    group(
      'nodePageChatContent',
      area(size, [
        spot('nodeChatScrollView', { width: 288, height: 284, x: 0, y: 52 }),
        flat(color.paper2, { width: 308, height: 106, x: 0, y: -149 }),
        plainButton('buttonOption1', '…', { ...option, label: 'labelOption1', x: -73, y: -122 }),
        plainButton('buttonOption2', '…', { ...option, label: 'labelOption2', x: 73, y: -122 }),
        plainButton('buttonOption3', '…', { ...option, label: 'labelOption3', x: -73, y: -172 }),
        plainButton('buttonBackChatContent', '放下手机', { ...option, x: 73, y: -172 }),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
  ]),
]);

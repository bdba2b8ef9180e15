import { scroll } from '@/kit/fields';
import { PHONE_PAGE, phonePage } from '@/kit/phoneApp';
import { phoneBody } from '@/kit/phoneBody';
import { color } from '@/kit/style';
import { area, column, gap, group, icon, image, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteRole', { width: 330, height: 380 }, { x: -330, y: -98 }),
  phoneBody([
    area({ ...PHONE_PAGE, x: 0, y: 2 }, [
      phonePage({ title: '输入中...', tint: color.leaf }, [
        area({ width: 288, height: 388 }, [
          group(
            'nodeChat',
            column([scroll('scrollView', { width: 284, height: 388, gap: 2, padding: 4 }, []), group('nodeOptions', column([], { gap: 6 }))], {
              gap: 0,
            }),
          ),
          group(
            'nodeTransfer',
            column(
              [
                icon('money-with-wings', 84),
                say('转账', 'name'),
                inset([text('labelAmount', 'bigNumber')], { width: 240 }),
                gap(10),
                row([plainButton('buttonCancel', '[取消]', { width: 110 }), mainButton('buttonSure', '[确定]', { width: 130 })]),
              ],
              { gap: 14 },
            ),
            { hidden: true },
          ),
        ]),
      ]),
    ]),
  ]),
]);

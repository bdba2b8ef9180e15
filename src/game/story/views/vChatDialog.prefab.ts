import { scroll } from '@/kit/fields';
import { phoneApp } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, gap, group, icon, image, inset, mainButton, plainButton, row, say, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteRole', { width: 330, height: 380 }, { x: -330, y: -98 }),
  phoneApp({ title: '输入中...', tint: color.leaf }, [
    area({ width: 288, height: 440 }, [
      group(
        'nodeChat',
        column([scroll('scrollView', { width: 284, height: 262, gap: 2, padding: 4 }, []), spot('nodeOptions', { width: 284, height: 160 })]),
      ),
      group(
        'nodeTransfer',
        column(
          [
            gap(20),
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
]);

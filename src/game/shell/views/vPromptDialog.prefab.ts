import { badge } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { dangerButton, group, mainButton, plainButton, row, spot, text } from '@/kit/words';

export default windowDialog({ title: '标题', width: 440, closable: false, gap: 18 }, [
  text('labelContent', 'body', { width: 392, textAlign: 'center' }),
  group('nodeBtns', row([plainButton('button1', '取消', { width: 170 }), mainButton('button2', '确定', { width: 170 })], { gap: 16 })),
  group('nodeExtra', row([dangerButton('buttonNativeBanner', '了解一下'), badge('labelAd'), spot('nodeJumpOtherGame')]), { hidden: true }),
]);

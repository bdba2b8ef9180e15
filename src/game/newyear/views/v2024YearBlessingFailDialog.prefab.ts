/*
 * Lays out the message after a failed wish, with the raised chance in red; its first text is a
 * filler that the view replaces on loading.
 */
import { windowDialog } from '@/kit/screens';
import { hex } from '@/kit/style';
import { mainButton, picture, row, say, text } from '@/kit/words';

export default windowDialog({ title: '祈愿失败', width: 440, red: true, gap: 10 }, [
  picture('game/wishes/frogWet'),
  say('别灰心，下次一定能行！', 'title'),
  row([say('(下次祈愿该类型成功率', 'label'), text('labelAddRatio', 'label', { first: '增加15%', color: hex('#c8322f') }), say(')', 'label')], {
    gap: 0,
  }),
  mainButton('buttonOk', '确 定', { width: 190, height: 58 }),
]);

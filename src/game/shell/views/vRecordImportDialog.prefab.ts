import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { group, row, say, text } from '@/kit/words';

export default windowDialog({ title: '存档', width: 480, closable: false, gap: 14 }, [
  group('nodeFirstTip', say('加解密会消耗较多时间,请耐心等待...', 'body')),
  text('labelTip', 'label', { first: '存档中...' }),
  row([bar('progressBar', { width: 320 }), text('labelProgress', 'number', { width: 54, first: '0%', textAlign: 'right' })]),
]);

import { input } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { blueButton, group, mainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '发送请求', width: 520, gap: 16 }, [
  group('nodeGuide', say('在原来的账号里打开“存档迁移”，复制那里的uuid，粘贴到下面。', 'note', { width: 440, textAlign: 'center' })),
  text('labelUUid', 'title', { first: '对方的uuid' }),
  input('editboxInput', { width: 440, hint: '渠道|用户', most: 128 }),
  row([blueButton('buttonPaste', '粘贴', { width: 120 }), mainButton('buttonSure', '发送', { width: 150 })]),
]);

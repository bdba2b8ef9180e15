import { input } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { blueButton, column, mainButton, plainButton, row, say } from '@/kit/words';

const long = { width: 410, height: 120, multiline: true } as const;

export default windowDialog({ title: '查看存档', width: 900, row: true, gap: 24, items: 'start' }, [
  column(
    [
      say('现在的存档', 'title'),
      input('editboxCurrent', long),
      plainButton('buttonCopyCur', '复制'),
      say('今早的存档', 'title'),
      input('editboxTodayStart', long),
    ],
    { items: 'start' },
  ),
  column(
    [
      say('要载入的存档', 'title'),
      input('editboxLoadRecord', { ...long, hint: '粘贴在这里' }),
      say('私钥（没有就空着）', 'title'),
      input('editboxPrivateKey', { ...long, height: 90, hint: '-----BEGIN RSA PRIVATE KEY-----' }),
      row([blueButton('buttonPaste', '粘贴'), mainButton('buttonLoading', '载入'), plainButton('buttonInputAll', '整份载入')]),
    ],
    { items: 'start' },
  ),
]);

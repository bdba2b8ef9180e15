import { input } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { say } from '@/kit/words';

const long = { width: 620, height: 130, multiline: true } as const;

export default windowDialog({ title: '加密存档', width: 680, items: 'start' }, [
  say('现在的存档', 'title'),
  input('editboxCurrent', long),
  say('今早的存档', 'title'),
  input('editboxTodayStart', long),
]);

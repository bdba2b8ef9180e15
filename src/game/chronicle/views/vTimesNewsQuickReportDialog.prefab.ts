import { windowDialog } from '@/kit/screens';
import { group, icon, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '快报', width: 440, keeper: { who: 'NPCxiaoye', says: '插播一条。' } }, [
  group('nodeArt', icon('studio-microphone', 60), { hidden: true }),
  group('nodeDesc', text('labelTimesDesc', 'body', { width: 380, textAlign: 'center' })),
  mainButton('buttonGoto', '听听看', { width: 160 }),
]);

import { windowDialog } from '@/kit/screens';
import { group, image, okButton, text } from '@/kit/words';

export default windowDialog({ title: '技能', keeper: { who: 'ExpressChief', says: '这手艺，站里独一份。' }, width: 400, gap: 10 }, [
  image('spriteSkill', 84),
  text('labelName', 'name'),
  text('labelDesc', 'body', { width: 330, textAlign: 'center' }),
  group('nodeAd', okButton('buttonAd', '换个技能学', { icon: 'video', height: 54 })),
]);

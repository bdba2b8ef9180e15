import type { Node } from '@/engine/node';
import { windowDialog } from '@/kit/screens';
import { area, group, okButton, say, text } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { skillCards } from './skillCards';

type Choice = { [K in `button${1 | 2 | 3}`]: ScleableButton } & { [K in `nodeSelected${1 | 2 | 3}`]: Node };

export default windowDialog({ title: '换个岗位', keeper: { who: 'ExpressChief', says: '换把椅子，人还是那个人。' }, width: 620, gap: 12 }, [
  text('labelDesc', 'label'),
  skillCards<Choice>((n) =>
    area({ width: 140, height: 48 }, [
      okButton(`button${n}`, '就干这个', { width: 136, x: 0, y: 0 }),
      group(`nodeSelected${n}`, say('现在的岗位', 'label'), { x: 0, y: 0 }),
    ]),
  ),
]);

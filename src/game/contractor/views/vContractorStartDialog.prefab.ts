import { group, icon, row, say, text } from '@/kit/words';
import { leadStart } from '../leadStart';

const state = <const P extends string, const L extends string>(prop: P, label: L, which: string, name: string) =>
  group(prop, row([icon(which, 26), say(name, 'label'), text(label, 'number')], { gap: 4 }));

export default leadStart('外包', '带领团队(至少3人)完成工程需求', [
  row([say('工作时长:', 'label'), text('labelWorkTime', 'number'), say('小时', 'label')], { gap: 5 }),
  state('spriteProp2', 'labelProp2', 'food', '饥饿'),
  state('spriteProp3', 'labelProp3', 'health', '健康'),
]);

import { icon, row, say, text } from '@/kit/words';
import { bodyCosts } from '@/world/work/bodyCosts';
import { leadStart } from '../leadStart';

export default leadStart('外包', '带领团队(至少3人)完成工程需求', [
  row([icon('hourglass-done', 24), text('labelWorkTime', 'number'), say('小时', 'label')], { gap: 5 }),
  ...bodyCosts(),
]);

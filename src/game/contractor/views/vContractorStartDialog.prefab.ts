import { column, icon, row, say, text } from '@/kit/words';
import { bodyCosts, homecoming } from '@/world/work/bodyCosts';
import { leadStart } from '../leadStart';

const lasts = row([icon('hourglass-done', 24), text('labelWorkTime', 'number'), say('小时', 'label')], { gap: 5 });

export default leadStart('外包', '带领团队(至少3人)完成工程需求', [
  column([row([lasts, ...bodyCosts()], { gap: 12 }), homecoming()], { gap: 6, items: 'start' }),
]);

import { say } from '@/kit/words';
import { leadStart } from '../leadStart';

export default leadStart('长期工程', '一栋楼，三期，带队干到封顶', [say('到点可以加班，加班费算你的', 'label')]);

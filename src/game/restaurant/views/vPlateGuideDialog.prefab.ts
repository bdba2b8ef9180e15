import { workLesson } from '@/world/work/workLesson';

export default workLesson('怎么跑堂');

import { story } from '#content/goods/talk';
import { rows } from '@/cfg';

/** Id of a person's talk when the patrol sends them home, less their own id in `fix_NPC_feedback_db`. */
const GOES = 303_006_000;

export default rows('story_db', 'later', [
  ...story(GOES + 16, [['yuan/shy', '行，我收。笼里还剩一个破了皮的，你拿着，凉了可惜。']]),
  ...story(GOES + 17, [['tang/talk', '汤不能停火，我推着走，你让一让。……今天的辣椒，先欠着。']]),
  ...story(GOES + 19, [['qiu/talk', '（啪！）走就走。（啪！）饼在哪条街上都是这个响。']]),
  ...story(GOES + 20, [['nuan/smile', '先伸手。……暖了没有？暖了，我就走。']]),
  ...story(GOES + 21, [['tangdie/smile', '给，一只蜗牛。它搬家，也是自己背着走的。']]),
  ...story(GOES + 22, [['hua/wow', '啊？八点？都八点了？那我得收摊了！谢谢你啊！']]),
]);

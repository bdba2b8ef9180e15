import { rows } from '@/cfg';
import { SHAKEN } from './drop_db';

// Three shakes every other day are worth no more than half an hour of work, which is what the walk to the river takes.
export default rows('money_tree_base_config_db', 'common', [
  {
    id: 1,
    shakeDropCd: 2,
    shakeCount: 3,
    dropMoneyNum: [1, 3],
    dropId: SHAKEN,
    words: ['钱真的长在树上！', '妈说得不对，真有。', '别停，再笑一个！', '这算工资，还是水果？', '砸到头了。好疼，好开心。', '谢谢树。明天还来。'],
  },
]);

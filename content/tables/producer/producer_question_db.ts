/*
 * Holds the questions of the producer's exam with their answers and the number of the right one.
 */
import { rows } from '@/cfg';
import type { ProducerQuestionRow } from '@/game/producer/rows';

/**
 * The right answer is counted from 1, not from 0: in question 3 it is 4, which is waking the
 * programmer with breakfast. The tuple type makes the compiler insist on exactly four answers, but
 * nothing ties right to their order, so moving an answer means changing its number as well.
 */
const question = (id: number, content: string, right: number, ...options: [string, string, string, string]): ProducerQuestionRow => ({
  id,
  content,
  right,
  optionsInfo: options.map((select) => ({ select })),
});

/**
 * The pool has twelve questions, while the studio's story promises five.
 */
export default rows('producer_question_db', 'screens', [
  question(1, '老板说“很简单，改一下就好”，要多久？', 3, '一下', '两下', '先问改哪儿', '已经改好了'),
  question(2, '玩家说“太难了”，你先做什么？', 2, '教他', '看他玩一遍', '调难一点', '送他一只蛋'),
  question(3, '游戏卡住了，程序在睡觉，怎么办？', 4, '大声唱歌', '自己写', '卡着也行', '叫醒他，带上早饭'),
  question(4, '美术画了三周的树，只露半秒，怎么办？', 1, '让镜头等一等', '把树砍了', '让玩家眼睛快点', '再画三周'),
  question(5, '预算花完了，游戏还差一半，怎么办？', 2, '做一半，卖一半', '砍掉没人想的那一半', '明天再说', '把门锁上'),
  question(6, '上线前一晚发现一只虫子，怎么办？', 1, '先看它咬不咬人', '叫它彩蛋', '关灯，它就看不见', '给它起名字'),
  question(7, '三个人想要三种结局，怎么办？', 3, '听嗓门大的', '都不要结局', '让玩家来选', '抽签'),
  question(8, '第一条评论是“垃圾”，你回什么？', 4, '你才是', '删掉', '谢谢夸奖', '问他卡在哪儿'),
  question(9, '什么叫“明天上线”？', 2, '明天', '一种愿望', '昨天说过的', '星期八'),
  question(10, '大家都累了，今晚做什么？', 1, '回家睡觉', '开会讨论累', '再改一版', '拍照留念'),
  question(11, '测试员说“没问题”，你怎么想？', 3, '太好了', '发奖金', '他开机了吗', '今晚庆祝'),
  question(12, '存档放在哪儿最安全？', 4, '桌面上', '老板脑子里', '一张纸上', '不止一个地方'),
]);

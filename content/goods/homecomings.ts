/*
 * Gives the thanks that the player hears for a rebuilt house. Each row names a house, a speaker
 * with a face, and the words; `thankBy` joins it with the speaker table once, when the module
 * loads. Lookups by house number then read the finished map, and a number without a row is an
 * error, not a silent gap.
 */
import type { Thanks } from '@/zvframework/mgrTip';
import { people } from './talk';
import { type Thank, thankBy } from './thanks';

/**
 * Starts from the shared `people` and adds four speakers; a key that is in both takes the value
 * given here. `as const` keeps the keys and values literal, and `words` takes its speaker type
 * from these keys.
 */
const speakers = {
  ...people,
  director: ['方主任', 'Director'],
  waiter: ['服务员', 'waiter'],
  mo: ['莫姐', 'FurnitureSeller'],
  guang: ['小光', 'NPCJiqirenXiaoGuang'],
} as const;

/** Words of the owners when their house has been rebuilt, by its number in the rebuilding list. */
const words: readonly Thank<keyof typeof speakers>[] = [
  [1, 'tong/happy', '床位满了！……不是，是又有床位了！您这手，我先给包上。'],
  [2, 'laoqi/smile', '它又敲了。头一下，全城抬头。第二下，都说自己刚到。'],
  [3, 'director/smile', '窗口擦亮了。头一张号票写的是你，我写了两遍。'],
  [4, 'lu/smile', '墙干了。病历上我写：房子，好了。开药的是你。'],
  [5, 'miao/happy', '板子挂上了。头一张条子没写活，写的是你的名字。'],
  [6, 'song/happy', '说过第一个叫你。来，靠窗那张，它听出你的脚步了。'],
  [7, 'ruan/happy', '开门了！今天打折！……天天都打，今天是笑着打的！'],
  [8, 'qin/smile', '请签收：一家银行。最下面那行小字，我念给您听：谢谢。'],
  [9, 'waiter/happy', '锅开了！头一碗不上桌，端给修灶台的人！'],
  [10, 'jin/happy', '橱窗亮了！我在外头照了半个钟头，里头才开门！'],
  [11, 'su/smile', '门修好了，刚进来一对。他们说，是铲泥的时候认识的。'],
  [12, 'zhai/smile', '柜台立起来了。谁修的？这条消息今天卖了二十回。'],
  [13, 'waiter/smile', '刀叉都找回来了，少一把叉。牛排说，它不介意。'],
  [14, 'maimaiti/happy', '炭点着了！你听，它先唱你，再唱羊肉！'],
  [15, 'tony/happy', '镜子立起来了！它头一个想照的就是你，相信我！'],
  [16, 'mei/smile', '床干了。你先躺。今天先按修房子的那只手。'],
  [17, 'hong/happy', '全城最好的一套，就是我这间！朝南，不漏，不卖！'],
  [18, 'mo/smile', '沙发都晒过了。坐，十个真累的人里头，你排第一。'],
  [19, 'xiaodou/happy', '娃娃都洗过澡了！有一只抱着块砖，不肯放！'],
  [20, 'feng/happy', '架子立好了。头一件到的，收件人写着：修驿站的那位。'],
  [21, 'kong/smile', '楼道灯亮了。我数着上楼，一级没少，还亮了一路。'],
  [22, 'xing/happy', '报告！大门修好！丢失物品，零！多出来的，一个朋友！'],
  [23, 'xiaofei/happy', '传送带转了！头一圈，它把我也送出去了！'],
  [24, 'jia/happy', '哎哟，贵客！批发市场开了！谢谢也给您成箱地批！'],
  [25, 'lubo/happy', '鱼都回来了！有一条十斤！……它说是来看房子的。'],
  [26, 'beipo/smile', '门板换了。贝壳都张着嘴，不是饿，是在夸你。'],
  [27, 'ge/happy', '机器干了！我一坐下就是一对三！……它又自己出了！'],
  [28, 'jiangzong/happy', '我们明天上线！这回是真的！今天有门了！'],
  [29, 'gu/happy', '小声点，种子刚搬回来。听说是你修的，它们翻了个身。'],
  [30, 'guang/happy', '检测到：屋顶，一个。检测到：谢谢，一个。请查收。'],
  [31, 'pang/happy', '门抬正了！抬了三十年别人家，头一回抬自己家！'],
  [32, 'xie/smile', '（咚咚）墙是实的。（咚咚）……后面这两下，是谢谢。'],
  [33, 'shuxin/smile', '钥匙都挂回墙上了。它们今天不响，在听新房子。'],
  [34, 'cheng/happy', '展厅亮了！车头都朝着门，它们要看看是谁修的！'],
  [35, 'ma/smile', '篱笆站起来了。地说它歇够了，让我问你，种什么？'],
  [36, 'mu/smile', '篱笆圈好了，用的是旧棚的板。牛转了一圈，回来舔了我一下，说是给你的。'],
];

/**
 * Keyed by the first value of each row. The rows run from 1 to 36 without gaps; if a number came
 * twice, the later row would silently win.
 */
const byHouse = new Map(words.map((word) => [word[0], thankBy(speakers, word)]));
export function thanksOf(houseId: number): Thanks {
  const thanks = byHouse.get(houseId);
  if (!thanks) throw new Error(`nobody says a word when house ${houseId} stands again: let who lives there speak in content/goods/homecomings.ts`);
  // Picks four fields into a new object, so anything else that `thankBy` returns stays here.
  const { name, who, face, says } = thanks;
  return { name, who, face, says };
}

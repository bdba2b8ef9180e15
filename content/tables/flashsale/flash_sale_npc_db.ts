/*
 * Lists the people who may crowd the store, each with a figure and four groups of lines. A row is
 * written as a short tuple, and `shopper` spreads it over the named columns. checks.ts asks for at
 * least ten rows and for a `spineId` that exists in `spine_db`.
 */
import { rows } from '@/cfg';
import type { FlashSaleNpcRow } from '@/game/flashsale/rows';

/**
 * The order counts: what they say when a rack is empty, then when the player rolls on the floor,
 * beats the gong and tapes off a rack. These last three follow ids 1 to 3 in flash_sale_skill_db,
 * so reordering the skills would put the wrong words in people's mouths.
 */
type Lines = [noFind: string[], gapes: string[], flees: string[], warned: string[]];
const shopper = (id: number, spineId: string, [noFindWords, skillWords1, skillWords2, skillWords3]: Lines): FlashSaleNpcRow => ({
  id,
  spineId,
  noFindWords,
  skillWords1,
  skillWords2,
  skillWords3,
});

// Nobody knows what for, and everybody needs it.
export default rows('flash_sale_npc_db', 'slots', [
  shopper(1, 'NPCNoodles', [
    ['我就来买根葱……', '面都让人抢光了。'],
    ['地上凉，快起来！', '谁家的孩子？'],
    ['我这耳朵！', '锅都没这么响。'],
    ['好好好，不过去。'],
  ]),
  shopper(2, 'Masseur', [['空的？', '下一架。'], ['他躺得真好。', '腰放松，对。'], ['别敲，我走。'], ['拉线的，手法不错。']]),
  shopper(3, 'p1', [['按计划，这里该有货。', '清单作废。'], ['这算合理诉求吗？', '先记下来。'], ['严重扰民！'], ['请出示文件。']]),
  shopper(4, 'p3', [['谁拿了我的米？', '我先看见的！'], ['哎哟，还会蹬腿。', '比我家那个强。'], ['敲什么敲！'], ['凭什么呀！']]),
  shopper(5, 'p7', [['来晚了，来晚了。', '隔壁有没有？'], ['要不要叫人？', '鞋掉了。'], ['我心脏不好！'], ['地滑？那我绕。']]),
  shopper(6, 'p9', [['卫生纸呢？', '不买点什么不踏实。'], ['学到了。', '我也想躺。'], ['往哪儿跑？'], ['线外等，线外等。']]),
  shopper(7, 'p12', [['他们买，我也买。', '这是什么？先拿着。'], ['都在看什么？', '让我也看看。'], ['大家跑，我也跑！'], ['没人过，我也不过。']]),
  shopper(8, 'p15', [['抢的不是面，是安心。', '空架子，我懂你。'], ['这才是活着。'], ['太吵了，写不下去。'], ['人生处处是线。']]),
  shopper(9, 'p17', [['妈，没有了！', '我妈说要十包。'], ['妈，我也要！', '他多大了？'], ['妈——！'], ['我妈说别惹事。']]),
  shopper(10, 'p19', [['当年排队，比这长。', '鸡蛋呢？'], ['起来，奶奶给糖。', '地上有风。'], ['过年了？'], ['守规矩，是对的。']]),
  shopper(11, 'p20', [['我推了半天空车。', '谁换了我的车？'], ['演得挺像。'], ['别别别，碎了！'], ['行，你们狠。']]),
  shopper(12, 'BigEater', [['一点都不剩？', '饿了。'], ['他吃饱了吧？'], ['肚子都震响了。'], ['线里有吃的？']]),
  shopper(13, 'Maimaiti', [['孜然也没了！'], ['朋友，起来吃串！'], ['这个鼓点不对！'], ['朋友，给个面子？']]),
  shopper(14, 'NPCTony', [['发胶也算物资。'], ['别蹭，发型！'], ['节奏可以，音量不行。'], ['这条线，剪得直。']]),
  shopper(15, 'ExpressChief', [['缺货，登记。'], ['此件易碎，轻放。'], ['改派，改派！'], ['暂停派送。']]),
  shopper(16, 'NPCTeacher', [['同学们，不要挤。'], ['这位同学，站起来。'], ['下课铃？'], ['排队，一个一个来。']]),
]);

import { ItemConst as Item } from '@/zvframework/ItemConst';
import { ACCORDION, BRACELET, CLOCK, COAT, GUITAR, NECKLACE, SUIT, TELESCOPE } from './savedFor';

/** Talk in the street about the player's news: its condition, and the lines of each speaker. */
type Gossip = readonly [when: string, says: Readonly<Record<string, string>>];

/** Holds before the flood. Afterwards nobody lives in their own house, pays one off, or leads workers. */
const DRY_TOWN = 'SINCEFLOOD==0';

export const gossip: readonly Gossip[] = [
  // ——— houses and beds
  [
    'ROOM>0&&OWNHOUSE()==0',
    {
      NPCHotel: '有屋了？那也来坐坐。',
      NPCBaozi: '听说你有钥匙了？',
      NPCRecycle: '旧柜子要不要？不收钱。',
      NPCxiaolan: '房租先算，再花钱。',
      NPCSweetPotate: '有门了，手就不凉了。',
      NPCGuokui: '有锅没有？（啪！）',
      NPCBeggar: '门啊，记得从里面锁。',
    },
  ],
  [
    `OWNHOUSE()==1&&${DRY_TOWN}`,
    {
      NPCEstateAgency: '业主好！今天也朝南！',
      NPCGongtou: '墙摸过没有？平不平？',
      NPCBrickWorker1: '哈哈，你家有我一块砖！',
      NPCBrickWorker3: '你家屋顶，漏不漏雨？',
      NPCGuanjia: '恭喜。草坪要常浇水。',
      NPCFugui: '你家几个人吃饭？真好。',
      NPCRecycleWife: '搬家的纸箱子，给我！',
      NPCBeggar: '有自己的门了？好，好。',
    },
  ],
  ['OWNHOUSE()==1&&RUINED(6)==0', { NPCHotel: '床还给你留着，念旧。' }],
  ['RUINED(6)==1', { NPCHotel: '床还在晒，先坐。' }],
  [`HOUSELOAN==1&&${DRY_TOWN}`, { NPCEstateAgency: '三天一期，钥匙别怕。', NPCxiaolan: '分期的账，我帮你对。', NPCRecycle: '慢慢还，砖又不跑。' }],
  ['HOUSELOAN==2&&RUINED(6)==0', { NPCHotel: '……先住我这儿。' }],
  ['HOUSELOAN==2', { NPCBeggar: '房子没了，人还在。', NPCBaozi: '先吃。吃完再想。', NPCGongtou: '明天来，我给你留活！' }],
  [
    'BED==0&&HOUR>=19',
    { NPCHotel: '九点熄灯，床还有。', NPCSweetPotate: '今晚住哪儿？说定了？', NPCBeggar: '长椅左边那头不漏风。', NPCYiSheng: '睡床。椅子不算床。' },
  ],

  // ——— money
  [
    'GOLD>=20000',
    {
      NPCStore: '哎哟！您慢走！慢点走！',
      NPCBeggar: '别都放一个兜里。',
      NPCFugui: '有钱了？会不会闷？',
      NPCTony: '配得上一个新发型了。',
      NPCRecycleWife: '数得过来不？我帮你！',
      NPCGodizhulaotou: '你这把牌，要得起！',
      NPCxiaosheng: '要不要合伙？真的！',
      NPCToilet: '你呀，一块还是一块。',
    },
  ],
  [
    'GOLD<10&&DAY>5',
    {
      NPCBaozi: '破皮的，拿着。别数。',
      NPCNoodles: '汤不要钱，坐。',
      NPCRecycle: '瓶子今天收八毛。',
      NPCGongtou: '来搬两趟，当场结！',
      NPCGuokui: '碎的归你。（啪！）',
      NPCBeggar: '我分你一半太阳。',
      NPCTangRen: '没钱？那捏个小的。',
    },
  ],
  [
    'BANK>=5000',
    {
      NPCxiaolan: '利息，每天都长一点。',
      NPCBeggar: '钱有床睡了，你也睡。',
      NPCStore: '存银行？存我这儿多好！',
      NPCRecycleWife: '秦柜员夸你字写得小。',
    },
  ],
  [
    'FUNDAPP==1',
    {
      NPCBeggar: '跌了别看，涨了别笑。',
      NPCGodizhulaotou: '基金？那个我要不起！',
      NPCYiSheng: '少看曲线，多看树。',
      NPCantiquerian: '红的绿的，都是……',
    },
  ],
  [
    'OWNSHOP==1',
    {
      NPCBeggar: '开店了？记得留后门。',
      NPCxiaosheng: '老板好！你比我快！',
      NPCxiaolan: '流水拿来，我先看。',
      NPCToilet: '你的店，我免费传开了。',
      NPCStore: '同行！……我说朋友。',
    },
  ],
  ['PARTNERS==1', { NPCBeggar: '合伙，先合人。', NPCxiaosheng: '算我一个！就一个！', NPCFugui: '带我玩吧，我有钱。' }],

  // ——— things bought with savings
  [
    'ROOM>1&&OWNHOUSE()==0',
    { NPCHotel: '有床垫了？我那张不叫了。', NPCYiSheng: '睡得好，省我一瓶药。', NPCGuokui: '今天腰直！（啪！）', NPCTingEr: '肩膀松了。换床了？' },
  ],
  [
    `ITEM(${Item.ITEM_ID_BICYCLE})>0&&CARS==0`,
    {
      NPCBaozi: '有轮子了？包子赶热吃。',
      NPCSweetPotate: '骑车手冷。先来暖暖。',
      NPCBadmintonBoy: '你骑我跑，谁先到？',
      NPCBaomihua: '啊？你按铃了没有？',
      NPCToilet: '刚才嗖一下的，是你吧？',
    },
  ],
  [
    `ITEM(${Item.ITEM_ID_DPC})>0&&CARS==0`,
    { NPCGongtou: '那电风扇呢？再坐一圈！', NPCRepair: '（咚咚）电还剩一格。', NPCBrickWorker3: '后座空着？我家不远。' },
  ],
  [
    `ITEM(${SUIT})>0`,
    {
      NPCHotel: '穿这么直，相亲去？',
      NPCBrickWorker1: '老板好！……哈哈，是你！',
      NPCTony: '衣服到位了，头发呢？',
      NPCRecycle: '袖子卷起来，别碰秤。',
    },
  ],
  [
    `ITEM(${TELESCOPE})>0`,
    {
      NPCGodizhulaotou: '今晚还看不看？我排头一个！',
      NPCToilet: '你看见对面楼什么了？',
      NPCBeggar: '星星不收门票，真好。',
      NPCTangRen: '给，一颗糖做的星星。',
    },
  ],
  [
    `ITEM(${ACCORDION})>0`,
    { NPCBeggar: '后半首，我练熟了。', NPCHotel: '昨晚那声叹气，真好听。', NPCYiSheng: '你一拉，我病人睡着了。', NPCBaomihua: '啊？谁在叹气？' },
  ],
  [`ITEM(${BRACELET})>0`, { NPCNoodles: '戴着手镯端碗，稳不稳？', NPCRecycleWife: '金的？……舍不得收。', NPCFugui: '细的好看。我的太粗了。' }],
  [
    `ITEM(${CLOCK})>0`,
    { NPCChessCommunicationPart: '还有三分钟？再下一盘。', NPCRepair: '（咚咚）没坏，它不急。', NPCBeggar: '慢三分钟的人，不老。' },
  ],
  [`ITEM(${GUITAR})>0`, { NPCSinger: '三个和弦？够开一场了。', NPCGuokui: '（啪！）你弹，我打拍子。', NPCBaomihua: '急啥？……哦，吉他！' }],
  [`ITEM(${COAT})>0`, { NPCFugui: '慢点走，让我再看一眼。', NPCHotel: '这么亮，走廊灯省了。', NPCGongtou: '穿这个别搬砖！砖害羞！' }],
  [`ITEM(${NECKLACE})>0`, { NPCRecycleWife: '三钱六，我还记着呢。', NPCTangRen: '链子短，戴着话长。', NPCTony: '脖子到位了，头发呢？' }],
  // Lines about things that the flood has spared.
  [`ITEM(${TELESCOPE})>0&&SINCEFLOOD>=2`, { NPCSweetPotate: '水退了，星星没挪地方。', NPCNoodles: '先看天。地上在修。' }],
  [`ITEM(${ACCORDION})>0&&SINCEFLOOD>=2`, { NPCBaozi: '帐篷里也拉一段吧！', NPCSweetPotate: '你一拉，炉子都旺些。' }],
  [`ITEM(${CLOCK})>0&&SINCEFLOOD>=2`, { NPCHotel: '钟都停过，就你那座不急。', NPCRepair: '（咚咚）泡过，还是慢三分。' }],
  [`ITEM(${BRACELET})>0&&SINCEFLOOD>=2`, { NPCNoodles: '镯子还在？手在就好。', NPCRecycleWife: '捞上来的都收，这个不收。' }],

  // ——— finished jobs
  [
    'STATION>=10',
    {
      NPCToilet: '我的快递，你别听声。',
      NPCHotel: '三号房又买枕头了？',
      NPCBaomihua: '啊？到件了？啥剑？',
      NPCTony: '我的染发膏到了没？',
      NPCRecycleWife: '拆完的箱子归我！',
      NPCGoBangGenius: '您摆货架，像摆棋。',
    },
  ],
  [
    'RIDER>=3',
    {
      NPCNoodles: '汤到了还冒烟，是你。',
      NPCYiSheng: '骑慢点，我也认识你。',
      NPCMaimaiti: '朋友！我的串，稳！',
      NPCBadmintonBoy: '比一圈？你骑我跑！',
      NPCBaozi: '头上那碗，没洒过？',
      NPCTony: '头盔压头发，我心疼。',
    },
  ],
  [
    'WAITER>=500',
    {
      NPCFugui: '一手端四盘？再演一次。',
      NPCNoodles: '你端面，面都不晃。',
      NPCBrickWorker1: '盘子比砖轻吧？哈哈！',
      NPCGuokui: '手稳。（啪！）随我。',
      NPCRecycleWife: '剩菜别倒，喂鸡！',
    },
  ],
  [
    'BREAKFASTS>=4',
    {
      NPCBaozi: '抢我生意？抢得好。',
      NPCGuokui: '你那饼，翻得还行。',
      NPCBadmintonBoy: '我天天吃你的煎饼！',
      NPCChessCommunicationPart: '早饭一份，不加悔棋。',
      NPCBrickWorker3: '你的豆浆，像我家的。',
    },
  ],
  [
    'BARBECUE==1',
    {
      NPCMaimaiti: '朋友！这炉火，认得你！',
      NPCSinger: '炭火唱低音，我唱高音。',
      NPCToilet: '你身上有孜然，香。',
      NPCTangRen: '给，一串糖做的羊肉。',
      NPCYiSheng: '糊的那块，别自己吃。',
    },
  ],
  [
    'STALL>=5',
    {
      NPCxiaosheng: '你那块布，我看好！',
      NPCStore: '摆摊？进货找我呀！',
      NPCRecycleWife: '砍价要叹气，记住。',
      NPCToilet: '你昨天多收人一块吧？',
      NPCBeggar: '我当年，也从布开始。',
    },
  ],
  [
    'COOKED>=10',
    {
      NPCHotel: '今天灶台归你，我闻着。',
      NPCNoodles: '汤里放什么了？告诉我。',
      NPCSweetPotate: '会做饭的人，不怕冷。',
      NPCBaomihua: '啊？红烧？火小点！',
      NPCFugui: '下回做饭，多做一碗？',
    },
  ],
  [
    'GUARD==1',
    {
      NPCStore: '保安大哥！我可没拿！',
      NPCToilet: '昨晚谁翻墙？说说！',
      NPCGuanjia: '见到您，喷泉都安心。',
      NPCBadmintonBoy: '帽子借我戴一下？',
      NPCGodizhulaotou: '站岗？站得起！',
    },
  ],
  [
    'SUBWAY>=4',
    { NPCantiquerian: '我那只瓶子，过得去……', NPCToilet: '包里那只鹅，真的假的？', NPCTony: '我的剪刀能上车吗？', NPCRepair: '（咚咚）这个会响吗？' },
  ],
  [
    'AXE>0',
    { NPCRepair: '斧头钝了拿来磨。', NPCBrickWorker3: '山上下雨没有？', NPCRecycle: '锯末也收，喂蘑菇。', NPCYiSheng: '树倒的时候，往后站。' },
  ],
  [
    'MININGLEVEL>=2',
    { NPCantiquerian: '这块石头里，好像……', NPCqiaoqiyue: '先别洗，让我听听。', NPCRecycle: '石头不收，压秤。', NPCRepair: '（咚咚）里面是空的。' },
  ],
  [
    'MOVER==1',
    {
      NPCHotel: '三号房要搬，沙发大。',
      NPCBrickWorker1: '抬沙发，先笑后使劲！',
      NPCTingEr: '搬重的，腰要先知道。',
      NPCEstateAgency: '搬家好！搬进来更好！',
    },
  ],
  [
    'DIDI==2',
    { NPCFugui: '绕一圈，不赶时间。', NPCToilet: '车上听见什么了？', NPCDrivingCoach: '好车。带人了？稳点。', NPCTony: '低头上车，别碰头发。' },
  ],
  ['WORKSHOP(2)==1', { NPCBrickWorker1: '听说你锯木头会唱歌？', NPCRecycle: '铁的归我，木的归火。', NPCGongtou: '你做的料？直的！好！' }],
  [
    'PRODUCERLV>0',
    {
      NPCBadmintonBoy: '游戏里能加羽毛球吗？',
      NPCGoBangGenius: '第四关，您故意的吧？',
      NPCTony: '主角的发型，我来。',
      NPCChessCommunicationPart: '做游戏？不许悔档。',
      NPCYiSheng: '八楼的灯，几点关？',
    },
  ],
  ['WEBSHOP==1', { NPCStore: '网上也有你的店？快！', NPCxiaolan: '运费算进去没有？', NPCToilet: '给你五星，我要发票。' }],

  // ——— the player's building crew
  [
    `PLOTTASK(3005)>2&&${DRY_TOWN}`,
    {
      NPCGongtou: '带人了？吼之前先数三。',
      NPCBrickWorker1: '头儿！哈哈，真顺口！',
      NPCBrickWorker3: '头儿，今天不下雨吧？',
      NPCNoodles: '你们四个，四碗？',
      NPCRecycleWife: '包工头也捡瓶子？好样的！',
      NPCBeggar: '先给他们结，再给自己。',
    },
  ],
  ['PLOTTASK(3201)>3', { NPCGongtou: '那栋楼，你的。直的！', NPCBrickWorker1: '路过就指：我搬的！', NPCEstateAgency: '您盖的？海景？没海？' }],
  ['LOYAL(1)>=300', { NPCBrickWorker1: '跟你干，笑话都多了。', NPCHotel: '石大勇夸你，夸了一晚。' }],
  ['LOYAL(3)>=300', { NPCBrickWorker3: '我老婆说，你人不错。', NPCBaozi: '高老三替你付过包子钱。' }],
  ['GONE(1)==1', { NPCBrickWorker1: '……今天没有笑话。', NPCGongtou: '人走了？去把他叫回来！' }],

  // ——— driving and vehicles
  [
    'DRIVING==5',
    {
      NPCDrivingCoach: '本子有了？茶还在不在？',
      NPCBrickWorker3: '会开车了？捎我回家！',
      NPCBaomihua: '啊？你会开炮了？',
      NPCGuanjia: '车位给您留着，朝北。',
      NPCTangRen: '给，一辆糖做的车。',
      NPCYiSheng: '系安全带。我不想加班。',
    },
  ],
  [
    'DRIVING>0&&DRIVING<5',
    {
      NPCDrivingCoach: '车是好车。再来。',
      NPCGodizhulaotou: '科目几？要不起！',
      NPCToilet: '听说你倒库倒进花坛？',
      NPCBadmintonBoy: '考过请我喝汽水！',
    },
  ],
  [
    'CARS>0',
    {
      NPCRepair: '（咚咚）左后轮想家了。',
      NPCFugui: '我也有车。没人坐。',
      NPCToilet: '谁的车？哟，你的车！',
      NPCBadmintonBoy: '一，二，三——你赢了。',
      NPCRecycle: '旧轮胎别扔，种葱。',
      NPCMaimaiti: '朋友，好马！不是，好车！',
    },
  ],

  // ——— field and animals
  [
    'FARMHANDSATWORK>0',
    {
      NPCRecycle: '你地里有人唱歌，听见没？',
      NPCHotel: '黎大妈说你给的饭多。',
      NPCGodizhulaotou: '请人种地？要得起！',
      NPCBeggar: '人歇着，地也歇一会儿。',
    },
  ],
  ['FARMIDLE>=3&&GROWS==1', { NPCRecycleWife: '你家草长得真好！', NPCSweetPotate: '地闲着，不如种红薯。' }],
  [
    'RANCH==1',
    {
      NPCBaomihua: '啊？你有头驴？牛啊！',
      NPCTangRen: '给，你那头牛，糖的。',
      NPCYiSheng: '牛奶热一下再喝。',
      NPCNoodles: '牛借我看看，不煮。',
      NPCxiaoye: '它跟着你走？像猫。',
    },
  ],
  [
    'PLOTTASK(19030003)>2',
    { NPCRecycle: '猪食？菜叶子我留着。', NPCBaozi: '别看我，我用的是别家。', NPCBadmintonBoy: '猪跑得过我吗？', NPCGuanjia: '它们真有礼貌，对吧？' },
  ],
  ['PLOTTASK(19030003)>2&&RAIN==1', { NPCBrickWorker3: '下雨天，猪高兴吧？' }],

  // ——— the player's friends and loves
  [
    'LOVED==18&&MISSING(18)==0',
    {
      NPCHotel: '两个人，一把伞？够了。',
      NPCBaozi: '给雨烟带一个，破皮的。',
      NPCToilet: '桥上那两个是谁呀？',
      NPCBrickWorker1: '伞呢？哈哈，在她那儿！',
    },
  ],
  [
    'LOVED==4&&MISSING(4)==0',
    { NPCantiquerian: '她看人，从不看走……', NPCRepair: '七月？眼睛比锤子准。', NPCToilet: '三块五的事，我懂。', NPCBeggar: '她笑了？那你是真的。' },
  ],
  [
    'LOVED==11',
    { NPCTony: '婷儿的花，别在发间。', NPCMassage: '她今天少按了一下。', NPCYiSheng: '肩膀松了嘛。恋爱了？', NPCBaozi: '婷儿爱吃菜包，记住。' },
  ],
  [
    'MARRIED==1',
    {
      NPChunsha: '照片洗了，你眨眼了。',
      NPCGodizhulaotou: '炸弹！哦，是喜糖。',
      NPCFugui: '请柬呢？我带了礼！',
      NPCNoodles: '两碗？加不加辣？',
      NPCGuokui: '双数！（啪！啪！）',
      NPCChessCommunicationPart: '落子无悔。恭喜。',
    },
  ],
  [
    'SULKS(18)==1||SULKS(4)==1||SULKS(11)==1',
    { NPCToilet: '吵架了吧？我没问。', NPCMassage: '去说声对不起，快。', NPCTangRen: '给，一只低头的兔子。' },
  ],

  // ——— the brother's life
  [
    'LIFE==1&&FAMILY==2',
    {
      NPCBaozi: '你妈来问馅儿，问了半天。',
      NPCRepair: '你爸把我的锤子修好了。',
      NPCRecycle: '你爸说那椅子还能坐。',
      NPCHotel: '四个人了？汤我多烧点。',
      NPCGongtou: '你爸看了一眼墙，点头了！',
      NPCNoodles: '你妈做的辣酱，分我一勺。',
      NPCBrickWorker3: '一家人都来了，真好。',
      NPCToilet: '你妈砍价，我服。',
    },
  ],
  [
    'LIFE==1&&SISTER==1&&FAMILY==2',
    {
      NPCGoBangGenius: '小禾算出我第七步了。',
      NPCxiaolan: '小禾说我少写一个零。',
      NPCRecycle: '那丫头说我秤慢一两。',
      NPCTangRen: '小禾的糖人，要对称。',
      NPCChessCommunicationPart: '小姑娘纠正了棋谱。',
    },
  ],
  [
    'LIFE==1&&PLOTTASK(20000150)>3&&FAMILY==0',
    { NPCYiSheng: '你爸能走路了？慢慢走。', NPCBaozi: '手术成了？坐，吃两个。', NPCGongtou: '成了就好！……风大，眯眼。' },
  ],
  [
    'LIFE==1&&PLOTTASK(206105110)>1',
    {
      NPCGongtou: '（小声）它在查三楼。',
      NPCBrickWorker1: '哈……嘘，四十一号来了。',
      NPCBrickWorker3: '它又看我了。我戴帽子了！',
      NPCBaozi: '它下了班，还来吃破皮的。',
    },
  ],
  [
    'LIFE==1&&PLOTTASK(206105120)>1&&FAMILY==2',
    { NPCHotel: '你家那只鸡，比我的钟准。', NPCBaozi: '三楼的今天没迟到？稀奇。', NPCGongtou: '它那顶帽子，我给它留着。' },
  ],
  [
    'LIFE==1&&PLOTTASK(206105040)>2&&FAMILY==2',
    {
      NPCHotel: '“再”字今天上了半天班。',
      NPCRecycle: '那根灯管，今天准时没有？',
      NPCBeggar: '昨晚我念对了：好，再，来。',
      NPCYiSheng: '你爸又爬高了？我没看见。',
    },
  ],
  [
    'LIFE==1&&PLOTTASK(206105060)>2&&FAMILY==2',
    { NPCNoodles: '碗我数了，七个，很干净。', NPCSweetPotate: '那天七双手，没一双凉的。', NPCBaozi: '你家的门，装回去没有？' },
  ],
  [
    'LIFE==1&&PLOTTASK(20505)>2',
    { NPCBeggar: '你走路轻了，听得出来。', NPCHotel: '不欠了？今晚睡个整觉。', NPCRecycleWife: '两万多！一块没赖！', NPCGongtou: '还清了？站直！' },
  ],
  [
    'LIFE==1&&PLOTTASK(20520)>2&&SINCEFLOOD==0',
    {
      NPCGodizhulaotou: '那年水到这儿！到这儿！',
      NPCFishMan: '第七个结，湿了。',
      NPCBeggar: '三十七级台阶，数过了？',
      NPCYiSheng: '单子上的，买齐没有？',
      NPCRecycle: '铲子又安好一把。',
      NPCBaomihua: '啊？发水？发面！',
    },
  ],

  // ——— the sister's life
  [
    'LIFE==2&&PLOTTASK(30000351)>2&&BROTHER!=2',
    {
      NPCBaozi: '小满吃三个，给你记两个。',
      NPCGuokui: '你弟弟数我摔饼。（啪！）',
      NPCRecycle: '小满说，我的牌子歪了。',
      NPCHotel: '他作业写完了，灯我关的。',
      NPCBadmintonBoy: '小满记分，从不偏心！',
      NPCGoBangGenius: '他不下棋，他数棋。',
      NPCNoodles: '小满的面，不辣，记着。',
    },
  ],
  [
    'LIFE==2&&PLOTTASK(30000490)>2',
    {
      NPCHotel: '往后他晚回，我去门口站。',
      NPCBeggar: '那张长椅，我替他看着。',
      NPCToilet: '那天满街都在喊小满。',
      NPCBaozi: '找着就好。拿着，热的。',
    },
  ],
  [
    'LIFE==2&&PLOTTASK(206205060)>2',
    { NPCStore: '茶壶？茶壶挺好，谢谢！', NPCSweetPotate: '他今天两只耳朵一样热。', NPCRecycleWife: '三斤八两！……照实写！' },
  ],
  [
    'LIFE==2&&PLOTTASK(30000500)>2',
    { NPCBeggar: '两清？这两个字最贵。', NPCRecycleWife: '那婶婶比我还会凑整！', NPCHotel: '不欠她了？今晚加个蛋。' },
  ],
  [
    'LIFE==2&&PLOTTASK(30000550)>2',
    {
      NPCRecycle: '有老屋了？门轴上点油。',
      NPCSweetPotate: '枣熟了，给我留一把。',
      NPCHotel: '放假就回去？那也回来。',
      NPCBeggar: '赎回来了？我替你高兴。',
    },
  ],
  ['LIFE==2&&PLOTTASK(30000690)>2', { NPCRecycleWife: '我的名字！我写的！看！', NPCRecycle: '她现在连秤上都签名。' }],

  // ——— the body
  [
    'HEALTH<30',
    { NPCYiSheng: '过来，坐下，张嘴。', NPCTingEr: '你走路往左歪了。', NPCHotel: '脸这么白，先躺会儿。', NPCGongtou: '今天别来！回去睡！' },
  ],
  [
    'FEEL<30',
    {
      NPCTangRen: '给，一只笑的兔子。',
      NPCSinger: '难过啊？我唱快一点。',
      NPCBrickWorker1: '我有个笑话，没讲完过。',
      NPCSweetPotate: '不说也行，站这儿暖着。',
      NPCxiaoye: '猫给你抱一下，就一下。',
    },
  ],
  ['FULL<25', { NPCBaozi: '你肚子在叫我。', NPCNoodles: '坐。先吃，再说话。', NPCMaimaiti: '朋友，眼睛都饿了！' }],

  // ——— time that has passed
  [
    'DAY>=30&&DAY<60',
    {
      NPCHotel: '都一个月了，还住不住？',
      NPCGongtou: '你来那天，腿是抖的！',
      NPCRecycle: '瓶子你捡了有一山了。',
      NPCBaozi: '你的口味，我记住了。',
      NPCToilet: '你一个月花我三十块。',
    },
  ],
  [
    'DAY>=100&&DAY<110',
    {
      NPCHotel: '一百天了。钥匙还认得你。',
      NPCGongtou: '一百天！还没跑！好！',
      NPCBeggar: '你来那天，我就坐这儿。',
      NPCBaozi: '一百天，一百个包子。',
      NPCSinger: '你来的那首歌，我写完了。',
      NPCRecycleWife: '一百天！算一百一！',
      NPCTangRen: '茧子老了，给你捏个人。',
      NPCGodizhulaotou: '一百天？要得起！',
    },
  ],

  // ——— gifts for the town
  [
    'GAVE(1)>=1000',
    {
      NPCHotel: '名单第三行是你吧？坐。',
      NPCGongtou: '名单上有你！我给念了！',
      NPCBeggar: '我也捐了，两块，排你前头。',
      NPCBaozi: '墙里有你几块砖吧？吃。',
      NPCGodizhulaotou: '捐款？这把要得起！',
      NPCRecycleWife: '名单我数了，你那行最直。',
    },
  ],
  [
    'GAVE(2)>=1000',
    {
      NPCNoodles: '大锅里有你一勺，坐。',
      NPCSweetPotate: '那锅汤暖手。你添的？',
      NPCRecycle: '锅沉了，秤都替你高兴。',
      NPCGuokui: '锅听见了！（啪！）',
    },
  ],
  ['DAY<4&&TEMP<15', { NPCBaozi: '现熬的姜汤五块，喝了腿快。' }],
];

/** Lines of passers-by about the same news. */
export const rumours: readonly (readonly [when: string, what: readonly string[]])[] = [
  [`OWNHOUSE()==1&&${DRY_TOWN}`, ['那家新搬来的，就是他们。', '窗户里有葱味，真好。', '门口那双鞋，天天在。', '听说是一砖一砖攒的。']],
  ['CARS>0', ['看，按喇叭的那个。', '那车停得真直。', '上回搭过一程，稳。', '车后座总有人睡着。']],
  ['MARRIED==1', ['喜糖还有没有？', '照片我看了，都在笑。', '一个撑伞，一个提菜。']],
  ['DAY>=60', ['这张脸，我认得了。', '上回那事，谢谢啊。', '你不是刚来的吗？没有？']],
  ['DAY>=60&&HOUR<10', ['早！哟，又是你早。']],
  ['STATION>=10', ['我的件，你轻点扔。', '驿站那个？手真快。', '箱子上写着我名字呢。']],
  ['RIDER>=3', ['那碗汤，一滴没洒。', '黄头盔！我的面呢？', '骑过去一阵葱花香。']],
  ['PLOTTASK(3005)>2', ['带工的就是这位，手稳。', '跟他干活的，收工还唱歌。', '他手底下那几个，走路都齐。']],
  ['RANCH==1', ['街上有头牛，跟着人走。', '牛冲我点了点头。', '牛奶是你家的？甜。']],
  ['GUARD==1', ['有你站着，我敢晚回。', '昨晚门口那个，是你？', '证件我带了，真带了。']],
  ['GAVE(1)>=1000', ['名单第三行，就是这位。', '捐了，还自己走路回家。', '谢谢啊，墙也谢谢你。']],
  ['GOLD>=20000', ['走路有响声的那个。', '请客吗？开玩笑的。', '有钱了还捡瓶子，好。']],
];

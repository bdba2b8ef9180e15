/*
 * Collects the bodies of all letters in one table: openers a player can choose, fixed letters, and
 * letters by neighbours. Openers are numbered by position, fixed letters carry their own ids, and
 * neighbours' ids come from `letterOf`, so these ranges must not overlap. Everything except the
 * openers is marked `bHide`. The check on this table allows at most 50 characters in `descLong`.
 */
import { groupVoices } from '#content/town/groupVoices';
import { IN_GROUP, letterOf } from '#content/town/letters';
import { voices } from '#content/town/neighbourLetters';
import { rows } from '@/cfg';

/** Three letters for each subject, in the order of `SUBJECT`, because the answers depend on the subject. */
const open: [descShort: string, descLong: string][] = [
  ['问声好', '你最近怎么样？我挺好的，就是好得有点慢。'],
  ['今天的风', '今天风大，把我的早饭吹走了一半。你那条街风大不大？看见一张饼没有？'],
  ['没什么事', '没什么事，就是想知道镇子另一头的灯，是不是也亮着。'],

  ['包子漏了汤', '今天的包子漏了汤，我又想起你。多买了几个，趁热。'],
  ['吃了没有', '你吃饭了没有？别光说吃了，说说吃了什么。'],
  ['一个人吃面', '一个人吃面，碗显得特别大。你平时都怎么吃饭？'],

  ['腰先下班了', '今天我的腰比我先下班。你累的时候，都怎么哄自己？'],
  ['工钱来过', '工钱昨天来过，坐了一会儿就走了。你那儿它待得久吗？'],
  ['迟到一分钟', '今天迟到了一分钟，站着听完了一刻钟。脚酸。你今天顺不顺？'],

  ['拿不定主意', '有件事我想了三天，越想越多，现在有九件了。你给出个主意吧。'],
  ['不知怎么开口', '有句话，想说给一个人听，每次到嘴边都变成“吃了吗”。怎么办？'],
  ['要不要换活', '想换份工作，又怕新工作不喜欢我。换你，你换不换？'],

  ['睡不着', '今晚睡不着，数羊数到三百只，它们也都醒着。'],
  ['有点想家', '有点想家。不严重，就是路过车站的时候，走得慢一点。'],
  ['谁也不认识', '刚来的时候，我谁也不认识。所以随便写了个号码，就是你。'],
];
/**
 * Ids are written out because other tables refer to them: `postbox_custom_db` sends 211 as the
 * first letter, 212 to 216 as greetings and 217 to 224 as later news. The order of the entries
 * therefore doesn't matter, but a changed number must be changed there too.
 */
const hidden: [id: number, descShort: string, descLong: string][] = [
  [201, '东西收好', '东西都在信封里，清点好再拆第二个。有什么缺的，尽管说，别客气。'],
  [202, '欢迎入组', '申请看过了，字写得比我好。门没锁，窗户给你留了一扇，进来坐！'],
  [203, '这次没位置', '实在对不住，屋里连板凳都坐了两个人。换一家问问，别灰心。'],
  [211, '邮筒开张', '您的信箱开好了。随信送上信封五个，写给谁都行。写给邮筒的，邮筒自己会看。'],
  [212, '新春好', '过年好！邮递员今天穿了红袜子，跑得特别快。吃的趁热，话留着慢慢说。'],
  [213, '端午好', '端午安康！粽子太黏，跟信封粘在了一起，只好换成这些。心意是一样黏的。'],
  [214, '永兴节好', '永兴节到了。全镇的信都写得歪歪扭扭，因为大家在边走边写。'],
  [215, '七夕好', '今晚喜鹊有事，信由我们送。没有收到情书的，这封先算上。'],
  [217, '楼里有窗', '我们楼里，谁缺什么就放个篮子下来，总有人往里搭一把。邮筒里有块牌子，写着“互助组”，点开就是。'],
  [218, '公园掉了东西', '过节太高兴，永兴公园里落下十二样东西，每样都只有一半。请路过时帮忙收一收，捡到的谢礼归您。'],
  [219, '水退了一指', '永河今早退了一指，我画在墙上了。您那条街要是还湿着，先等它说完，别跟它抢话。我每天写一道。'],
  [220, '钟又响了', '钟从泥里爬出来了！！今天敲了十二下，全镇都站着听完！！您修的房子，回声特别好听！！'],
  [221, '大衣合身了', '听说您办喜事，我把结婚大衣又翻出来，扣子跟扣眼终于见面了。老头子说，是您家的喜气瘦人。'],
  [222, '我找着您家了', '我去贺您搬新家，走了两个钟头，走回了自己楼下。门口那串葱是给您的，它先替我到。'],
  [223, '信封里也有我', '钟楼上那只信封，我也投了一张。写完才想起来，没写名字。所以再写一封告诉您：第三张，是我。'],
  [224, '您是前辈了', '我刚到那阵子给您写过信，说您比我早到。今天有人给我写信，也这么说。原来前辈就是多吃了几天包子。'],
  [216, '天冷加衣', '今天寄出的信都有点凉，拆开前请先捂一捂。里面的东西也是。'],
];

/**
 * Neighbours' letters have no title of their own, so the first 8 characters of the text serve as
 * one.
 */
const written = (id: number, descLong: string) => ({ id, descShort: descLong.slice(0, 8), descLong, bHide: 1 as const });

/**
 * Openers get their index plus one: 包子漏了汤 has index 3 and becomes id 4, the first of the second
 * subject's ids 4 to 6. An extra opener in an earlier subject would shift those groups. For
 * neighbours, the first element of a voice is skipped because it is the salutation, and in
 * `groupVoices` the icon and two wall lines are skipped.
 */
export default rows('postbox_send_content_db', 'screens', [
  ...open.map(([descShort, descLong], i) => ({ id: i + 1, descShort, descLong })),
  ...hidden.map(([id, descShort, descLong]) => ({ id, descShort, descLong, bHide: 1 as const })),
  ...voices.flatMap(([, ...letters], person) => letters.map((text, subject) => written(letterOf(person, subject), text))),
  ...groupVoices.flatMap(([, , , gives, thanks], person) => [
    written(letterOf(person, IN_GROUP.gives), gives),
    written(letterOf(person, IN_GROUP.thanks), thanks),
  ]),
]);

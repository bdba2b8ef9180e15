/*
 * Turns the guests' scenes into story rows, and into one effect that plays a scene fitting the
 * evening. A guest's place in `guests` is the day of the week, and `evenings` pairs each of that
 * guest's scenes with a condition. `rounds` numbers the scenes, and the loop then works out where
 * each one begins and which shared scene follows its last line. Because scenes are found again by
 * day and index, every step must keep the order that `evenings` sets up.
 */
import type { StoryRow } from '@/game/story/rows';
import { firesideSeats } from './firesideSeats';
import { rounds, type Telling } from './rounds';

/**
 * The place in the list counts, not a field: it gives the weekday, the seat from `firesideSeats`
 * and the pair of `together` scenes. Moving a guest therefore moves all three. `together` is a
 * tuple of exactly two because the index computed further down relies on two scenes per guest.
 */
interface Guest {
  /** Text about the guest on the task card. */
  desc: string;
  /** Number of the guest's house in the rebuilding list. Without one the guest talks about the houses of others. */
  house?: number;
  /** Lines that the guest mutters at the fire. Guests with a stall have none, because they stay beside it and speak from there. */
  sits?: readonly string[];
  /** Scenes for any evening, before and after the flood. `mud`: only while the guest's house is in ruins. `rebuilt`: only afterwards. */
  always: readonly Telling[];
  /**
   * These come last in the evening's order. An extra scene in `always` or `rebuilt` shifts their
   * index, and with it which `together` scene follows them.
   */
  mud: readonly Telling[];
  rebuilt: readonly Telling[];
  /** Continuations of the scenes, with the neighbour who has joined. */
  together: readonly [Telling, Telling];
}

/** The evening guests at 暖叔's fire, Sunday first. */
const guests: readonly Guest[] = [
  {
    desc: '托尼老师收了剪子就过来。他说火光底下，谁的头发都好看。',
    house: 15,
    sits: ['火光是最好的灯。', '这火苗，该修了。', '我就坐一个发型。'],
    always: [
      ['托：相信我，你今天的头发很有想法。', '我：风吹的。', '托：风是跟我学的。'],
      ['托尼老师对着炉子吹了口气，火苗往左边歪了。', '托：偏分。', '暖：……它还真就这么烧了一晚上。'],
    ],
    mud: [
      ['托：相信我，泥是最好的发膜。', '全街的人都摸了摸自己的头。', '托：就是洗起来，有点贵。'],
      ['托：剪子锈了两把。从前一把剪直的，一把剪弯的。', '暖：现在呢？', '托：现在都剪得很自由。'],
    ],
    rebuilt: [
      ['托：镜子装回去了。头一个照的，是装镜子的师傅。', '我：他说什么？', '托：他说，哦，原来我长这样。'],
      ['托：今天三个人都说，剪成从前那样。', '我：从前什么样？', '托：他们忘了。我记得。'],
    ],
    together: [
      ['花爷端着一碗爆米花，从对面走过来。', '托：这个卷，自然。谁烫的？', '花：三分钟！', '暖：他俩这样，能聊一晚上。'],
      [
        '暖叔拨了拨火。四个人的影子，一下子都上了墙。',
        '托：别动。今天的头发，影子最好看。',
        '花：啊？',
        '暖：他说你好看。说了一晚上，终于说到你了。',
      ],
    ],
  },
  {
    desc: '老七说他不冷，是路过。这句话他说了一炉子的工夫。',
    sits: ['我不冷，我路过。', '这凳子先动的。', '火不问人姓什么。'],
    always: [
      ['七：我不坐，我站会儿。', '他站着站着，就坐下了。', '七：是凳子先动的。'],
      ['暖：老七，皮给你，瓤给我？', '七：你牙又疼了？', '暖：嗯。你呢？', '七：我没有牙疼。我有牙。'],
    ],
    mud: [
      ['七：有人找一把伞。我这儿有三把，没有一把是我的。', '他把三把都撑开，靠在帐篷边上。天亮的时候，走了两把。', '七：剩下那把，它认得我。'],
      ['七：浴缸里漂了一夜，我想通一件事。', '我：什么事？', '七：塞子别拔。'],
      ['老七往火里添了块木头，看了看，又拿了出来。', '七：这是谁家的凳子腿。', '他在上头写了个“找”字，插在路边，等人。'],
    ],
    rebuilt: [
      ['七：今天有户人家装了门，叫我进去坐。', '我：坐了吗？', '七：坐门口了。门开着，我怕它冷。'],
      ['七：灯亮一盏，我就挪个地方睡。', '我：怕亮？', '七：怕挡着人家数。'],
    ],
    together: [
      ['袁嫂收了笼屉，底下剩三个包子。火边四个人。', '袁：我减肥。', '七：我路过。', '暖：那我来掰。掰不匀，怪包子。'],
      ['老七把手伸到火边，一只有手套，一只没有。', '袁：那只呢？', '七：借给冬天了，它没还。', '暖：等它再来，我替你要。'],
    ],
  },
  {
    desc: '花爷的炉子凉了，就来烤暖叔的。他俩说话，一个说东，一个说红薯。',
    always: [
      ['我：花爷，冷不冷？', '花：三锅！今天爆了三锅！', '暖：他不冷。他冷的时候，说两锅。'],
      ['花：啊？你说什么？', '我：我没说话。', '花：对！我也是这么想的！'],
    ],
    mud: [
      ['花：水退了！我知道，我鞋不响了！', '我：花爷，鞋怎么会响？', '花：啊？四十二码！'],
      ['他的炉子泡了水，响不了。', '花：你替我喊一声。', '我：砰！', '花：……小点声，孩子睡了。'],
    ],
    rebuilt: [
      ['花：今天砰了一声，对面楼上开了六扇窗！', '我：吓着他们了？', '花：伸出来六个碗！'],
      ['暖：老花，修房子吵不吵？', '花：吵？静着呢！', '镇上敲了一整天，只有他睡了午觉。'],
      ['花：有个娃娃问我，水来的时候，是不是也砰了一声。', '我：您怎么说？', '花：我说它没敢。它见了我，绕着走的。'],
    ],
    together: [
      ['唐老爹舀了一勺糖，在石板上浇了个小人。', '唐：像谁？', '花：像！', '暖：他没听见问什么。可是真像。'],
      ['花：今天这火，声音好听！', '唐：火没出声。', '花：对嘛！', '暖叔往炉子里添了根柴。噼啪一声，两个人都点头。'],
    ],
  },
  {
    desc: '宋姐说，就坐一刻钟。她说一刻钟的时候，从来不看钟。',
    house: 6,
    sits: ['就坐一刻钟。', '这边漏风，我来坐。', '谁的呼噜？挺齐。'],
    always: [
      ['宋：你坐这边，那边漏风。', '你坐了过去。她坐到了漏风那边。', '宋：我是开宾馆的，我跟风熟。'],
      ['暖：宋姐，今天几个人打呼噜？', '宋：还没睡呢。', '暖：那现在这个是谁？', '老七醒了，说不是他。'],
    ],
    mud: [
      ['宋：钥匙我都带出来了。门没带出来。', '她把钥匙挂在帐篷绳上。风一吹，响了七声。', '宋：都在呢。点过名了。'],
      ['宋：早饭七点，过时……', '她停住了。宾馆还在泥里。', '暖：七点。红薯。', '宋：那就还是七点。'],
      ['宋：登记本湿了，我一张一张晒干的。', '我：字还在吗？', '宋：都在。有两个名字化到一块儿去了，撕不开。'],
    ],
    rebuilt: [
      ['宋：楼梯还响。师傅问我，换不换。', '我：换吗？', '宋：不换。夜里谁回来了，我得听见。'],
      ['暖：屋子都修好了，还来我这儿？', '宋：屋里暖和。', '宋：可是没人问我，暖不暖和。'],
    ],
    together: [
      ['袁：你那一刻钟，过了三刻了。', '宋：我看的是火，火没有针。', '暖：火有。红薯软了，就是一刻钟。', '她捏了捏红薯，又坐下了。'],
      ['宋姐数了数火边的人，又数了一遍。', '我：少谁了？', '宋：没少。我就是想再数一遍。', '暖：都坐稳，别让她数乱了。'],
    ],
  },
  {
    desc: '麦麦提来借火。他自己有火，他说借的那一口，比较会唱歌。',
    house: 14,
    always: [
      ['麦：你这个火，太安静了！', '暖：它在听你说话。', '麦：那我小点声。……不行，它爱听！'],
      ['麦：红薯，肉，一样！急了就糊，慢了就凉！', '暖：那要多久？', '麦：一首歌。三段的那种。'],
    ],
    mud: [
      ['麦：炭，我抱着跑的。肉，没抱动。', '我：心疼吗？', '麦：不疼！河这一辈子，头一回吃羊肉串！'],
      ['他把铁签子一根一根擦亮。一百零七根，少一根。', '暖：在我这儿，我拿它捅炉子。……还你？', '麦：放你那儿。它也有份工作了。'],
    ],
    rebuilt: [
      ['麦：修好了，第一串给谁，我想了三天。', '我：给谁了？', '麦：给锤子！它干得最多，就是不张嘴。'],
      ['麦：烟又飘到楼上，楼上又骂我了！', '我：你还笑？', '麦：跟去年骂的，一个字没差！人都回来了！'],
    ],
    together: [
      ['邱师傅拿来一块锅盔，往炉沿上一靠。', '麦：烤肉的，烤饼的，烤红薯的！咱们是一家！', '暖：那谁当家？', '四个人一齐看着火。'],
      ['麦麦提唱了一段，邱师傅拿锅盔打拍子。', '暖：裂了。', '邱：裂了好。一人一块。', '麦：再来一段，就够分给对面的了！'],
    ],
  },
  {
    desc: '陆医生下了班过来，坐得很直。坐着坐着，就不像医生了。',
    house: 4,
    sits: ['两面都要烤到。', '坐直，对腰好。', '下班了，别问我。'],
    always: [
      ['陆：手伸出来。不看病，烤火也得烤两面。', '你翻了个面。他点了点头。', '陆：好。明天再来一次，巩固一下。'],
      ['陆：病人问我，早睡，早是几点。', '暖：炉子灭的时候。', '他掏出笔，照着写了。第二天，有人来问炉子几点灭。'],
    ],
    mud: [
      ['陆：听诊器泡过水，听谁都像在河里。', '我：那怎么看病？', '陆：先听炉子。什么时候它不像河了，就是修好了。'],
      ['陆：今天看了三十个人，二十九个说没事。', '我：还有一个呢？', '陆：那个是我。……我也说没事。'],
    ],
    rebuilt: [
      ['陆：门一开，进来十一个人，都没病。', '我：那来干什么？', '陆：来看椅子。椅子还在，他们就放心了。'],
      ['陆：诊所的钟又慢了。', '我：要修吗？', '陆：不用。它慢一点，大家坐得久一点。'],
    ],
    together: [
      ['花爷坐下来，叹了一声，很响。', '陆：花爷，耳朵最近怎么样？', '花：啊？', '暖：还是老样子。你听，多稳定。'],
      ['暖叔把红薯掰成四块，递了一圈。', '陆：烫，慢点吃。这是医嘱。', '他自己先咬了一口，张着嘴，呼了半天。', '花：陆医生唱得好！'],
    ],
  },
  {
    desc: '汤婶端着半碗面来，说是剩的。半碗面上，整整齐齐卧着一个蛋。',
    always: [
      ['汤婶端来一碗面，四双筷子。', '我：我吃过了。', '暖：我也吃过了。', '汤：没问你们。我就看看筷子够不够。'],
      ['汤：红薯甜，面咸。换着吃，一晚上就过去了。', '我：那谁先？', '汤：谁瘦谁先。……你先。'],
    ],
    mud: [
      ['汤：面粉湿了，我和成了一大团。', '我：多大？', '汤：够全街吃的，还能坐两个人。'],
      ['汤：醋就剩半瓶。一人闻一口，当吃过面了。', '瓶子转了一圈，回来的时候浅了一截。', '汤：谁喝了？……酸不酸？'],
    ],
    rebuilt: [
      ['汤：今天有人说，面咸了。', '我：那您……', '汤：我高兴！会嫌咸了，日子就回来了。'],
      ['汤：新灶头一天，火太旺，糊了一锅。', '暖：扔了？', '汤：都来抢。说好久没闻过糊味儿了。'],
    ],
    together: [
      ['那碗面转了一圈，回到汤婶手里。蛋还在。', '汤：怎么没人吃蛋？', '唐：都留给下一个了。', '暖：下一个？……就是你。趁热。'],
      ['唐：我那儿是甜的，你那儿是咸的。', '汤：老暖这儿，是热的。', '我：我带什么来了？', '暖：带了张嘴，还有一对耳朵。够了。'],
    ],
  },
];

/**
 * Needed for the `mud` and `rebuilt` scenes: without it, a house that the flood hasn't reached yet
 * could pass for a repaired one.
 */
const AFTER = 'SINCEFLOOD>0';
/** Returns two conditions: the house is repaired, and it is still in ruins. */
const stateOf = (house?: number) => (house ? [`RUINED(${house})==0`, `RUINED(${house})==1`] : ['REBUILT>=10', 'REBUILT<10']);
/**
 * Lists each guest's scenes with their conditions, in the order `always`, `rebuilt`, `mud`. The
 * index in this list identifies a scene from here on.
 */
const evenings = guests.map(({ always, mud, rebuilt, house }, day): (readonly [lines: Telling, when: string])[] => {
  // The repaired state comes first, as in `stateOf`. The two conditions exclude each other, so
  // after the flood a guest tells either `rebuilt` or `mud` scenes. Guests without a house go by
  // the total: 9 rebuilt still counts as mud, 10 doesn't. A house with the number 0 would be
  // treated as no house.
  const [dry, wet] = stateOf(house);
  // Sunday is 0. The first `rebuilt` scene of that day gets
  // `WEEKDAY==0&&SINCEFLOOD>0&&RUINED(15)==0`.
  const tonight = `WEEKDAY==${day}`;
  return [
    ...always.map((lines) => [lines, tonight] as const),
    ...rebuilt.map((lines) => [lines, `${tonight}&&${AFTER}&&${dry}`] as const),
    ...mud.map((lines) => [lines, `${tonight}&&${AFTER}&&${wet}`] as const),
  ];
});
/**
 * Passes on the lines alone, grouped under the day as a string key, which is why `idOf` is called
 * with `String(day)`. The conditions are joined to the ids again in `times`.
 */
const { stories, idOf } = rounds(313_119_100, Object.fromEntries(evenings.map((told, day) => [day, told.map(([lines]) => lines)])));
/**
 * Puts all shared scenes into one group, two per guest in weekday order, so the guest of day 3
 * owns the indexes 6 and 7.
 */
const later = rounds(313_119_800, { together: guests.flatMap(({ together }) => together) });
/** `begins`: first lines of the scenes. `leadsTo`: the scene that follows, by the last line. */
const begins = new Set<number>();
const leadsTo = new Map<number, number>();
for (const [day, told] of evenings.entries())
  for (const [i, [lines]] of told.entries()) {
    const first = idOf(String(day), i);
    begins.add(first);
    // The lines of a scene have consecutive ids, so the last is `first + lines.length - 1`. Scenes
    // with an even index go on to the guest's first shared scene, odd ones to the second. On day 1
    // the scene with index 3 has four lines, so the row `first + 3` leads to 2 * 1 + 1 = 3, that
    // guest's second shared scene.
    leadsTo.set(first + lines.length - 1, later.idOf('together', 2 * day + (i % 2)));
  }
/**
 * The first entry is scene 0 of Sunday, the same one that `tellAtFire` names as its `id`. That is
 * why `turns` skips one entry while `fits` takes them all.
 */
const times = evenings.flatMap((told, day) => told.map(([, when], i) => [idOf(String(day), i), when] as const));

/**
 * The first row of a scene gets the place and the last row the jump; rows in between get neither
 * key, since spreading `false` adds nothing. The shared scenes are appended as they are: they
 * continue a scene that has already begun, and no further jump is added to them.
 */
export const firesideStories = [
  ...stories.map(
    (row): StoryRow => ({
      ...row,
      ...(begins.has(row.id) && { place: 'fireside' }),
      ...(leadsTo.has(row.id) && { continueJumpId: leadsTo.get(row.id) }),
    }),
  ),
  ...later.stories,
];
/** Plays a scene that fits the evening. */
export const tellAtFire = {
  do: 'story',
  id: idOf('0', 0),
  turns: times.slice(1).map(([id]) => id),
  fits: Object.fromEntries(times),
} as const;
/** The guests by day of the week, Sunday first. */
export const firesideGuests = guests.map(({ desc, sits }, day) => ({ ...firesideSeats[day]!, desc, sits }));

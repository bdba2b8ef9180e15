/*
 * Offers a repeatable trip to the old house and tells a different story on each of six visits. The
 * bus stop's talk row lists one offer, and the offer's story effect holds the ids of the six
 * stories, each with a condition on OLDHOUSEVISITS. After the story, the act 'oldHouse.visited'
 * runs. A visit's place in the array decides both its id and the count at which it fits, so
 * reordering visits changes both.
 */
import { LOOK } from '#content/goods/oldHouse';
import { oldHouseOptions } from '#content/goods/oldHouseNews';
import { asked, type Turn, tellWith, type Who } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const BUS = 175;
/**
 * Ids go up by 20 from here: the first visit has 306_023_010, the second 306_023_030 and the sixth
 * 306_023_110. idOf counts from 0, as OLDHOUSEVISITS does in the conditions below.
 */
const FIRST = 306_023_010;
const idOf = (visit: number): number => FIRST + 20 * visit;

/** A man who wants to build a sty on the land of the old house. */
const speakers = { builder: ['盖猪圈的', 'StyBuilder'] } as const;
/**
 * The sister's visits to the old house. She goes alone, because the bus has only one seat left. Each time her brother 小满 gives her a question on a
 * slip of paper.
 */
const visits: readonly (readonly Turn<Who | keyof typeof speakers>[])[] = [
  [
    ['@oldHouse', '车上只剩一个座。小满塞给你一张纸，第一条：枣树还站着吗。'],
    ['ma/happy', '站着呢！我天天喊它，它不走！'],
    [null, '树底下有个人在量地，皮尺一头系在树上。'],
    ['builder/talk', '猪一头，两步。……你也来看地？'],
    [
      'role/talk',
      '您系着的这棵，是我爸种的。',
      [asked('猪会爬树吗？', '（他想了半天）不会。……那树可以留着。'), asked('它怕痒', '（他看看树，把皮尺解了下来，还给它拍了拍灰。）')],
    ],
    [null, '你在纸上写：站着。有人在它身上系了根皮尺，它没动。'],
  ],
  [
    ['@oldHouse', '纸上第二条：漏雨的还是那块吗。昨晚村里下了雨。'],
    ['ma/happy', '还是那块！漏得准！我放了个盆，一滴都没落外头！'],
    [null, '盆里接了半盆。一片枣叶在上头转，转得很认真。'],
    [
      'role/smile',
      '滴了一夜？',
      [asked('我把瓦推一推', '（你踩着板凳，拿竹竿顶了半寸。不滴了。屋里一下子静得有点空。）'), asked('换个大盆吧', '换过！它嫌大，不滴了！', 'ma')],
    ],
    [null, '你在纸上写：还是那块。它也认家。'],
  ],
  [
    ['@oldHouse', '今天没有问题，只有一根绳子。小满说那是他，从头到脚，让你看看里屋放不放得下。'],
    [null, '你把绳子铺在地上。墙根还有小床的印子。绳子长出来一截。'],
    ['ma/talk', '斜着放！斜着还能再长两年！'],
    [
      'role/smile',
      '都长这么长了。',
      [asked('那就斜着', '好！斜着睡，一睁眼就是枣树！', 'ma'), asked('绳子留在这儿', '（你拿半块砖压住一头。先替他占着。）')],
    ],
    [null, '你在纸上写：放得下。多出来的那截，归枣树管。'],
  ],
  [
    ['@oldHouse', '门口停着一辆摩托。城里来的两口子，想找个有树的院子，出两万五。'],
    [null, '他们看了井，看了灶。看到门框上那道印子，女的停住了：“这家有孩子。”'],
    ['ma/shy', '卖了！……还没卖，我先说了！'],
    [
      null,
      '女的把门带上，带得很轻：“那我们再找找。”',
      [
        asked('谢谢您', '（她回头看了看树：“枣熟了，给孩子留最高的那几颗。最高的甜。”）'),
        asked('村长，您撒谎', '就这一回！你快攒！我憋不了几天！', 'ma'),
      ],
    ],
    [null, '你在纸上写：有人喜欢它，没舍得买。'],
  ],
  [
    ['@oldHouse', '纸上第五条：妈妈的勺子还在吗。'],
    [null, '在。挂在灶台边那颗钉子上。钉子弯了，勺子没掉。'],
    ['ma/talk', '来借灶的都用自己的勺。没人说，就是都不用它。'],
    [
      'role/sad',
      '……',
      [asked('舀一勺水', '（你喝了一口。有点铁味，有点甜，跟那时候一样。）'), asked('把钉子敲直', '别敲！它就这么挂了六年！敲直了它不习惯！', 'ma')],
    ],
    [null, '你在纸上写：在。等你们回来盛饭。'],
  ],
  [
    ['@oldHouse', '要盖猪圈的坐在门槛上，没带皮尺。他往边上挪了挪，给你让出半条门槛。'],
    ['builder/shy', '日子是日子。你们要真攒齐了，我来给你们搭个鸡窝。我手痒。'],
    [
      'role/smile',
      '鸡窝要多大？',
      [
        asked('先养一只', '（他拿脚在地上画了个圈，刚好一只）一只好。一只不吵架。'),
        asked('猪怎么办？', '我跟它们说了，再等等。它们没意见，它们在吃饭。'),
      ],
    ],
    [null, '纸上没有问题了。翻过来，小满在背面写了一行：那姐姐，你想不想回去。'],
    ['role/cry', '……想。'],
  ],
];

/**
 * The turns field holds the visits after the first, which is already in id. Since slice(1) makes
 * the index start again at 0, i + 1 is needed to get back the visit's own number; plain i would
 * repeat FIRST and drop the sixth. The key oldHouse must match the name in the talk row. The fare
 * of 6 is half of THERE_AND_BACK in sisterLater.story.ts, as she rides alone.
 */
export default wayIn({
  options: oldHouseOptions,
  offers: {
    oldHouse: {
      id: LOOK,
      name: '去看看老屋',
      Condition: 'OLDHOUSE==1',
      hours: { from: 7, to: 19 },
      needCoin: 6,
      needMins: 90,
      feelNum: 12,
      effects: [
        {
          do: 'story',
          id: FIRST,
          turns: visits.slice(1).map((_, i) => idOf(i + 1)),
          fits: Object.fromEntries(visits.map((_, i) => [idOf(i), `OLDHOUSEVISITS==${i}`])),
          after: [{ do: 'act', verb: 'oldHouse.visited' }],
        },
      ],
    },
  },
  talk: [[BUS, '', [], ['oldHouse']]],
  stories: visits.flatMap((turns, i) => tellWith(speakers)(idOf(i), turns)),
});

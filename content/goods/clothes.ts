/** Buffs that clothes carry while they are worn; see `buff_db`. */
const LIGHT = 704002201;
const TIDY = 704002202;
const THRIFTY = 704002203;
const LUCKY = 704002204;
const HANDY = 704002205;

/** Price in 元; `skin` is a look of `art/people/wardrobe.ts`, from which the icon is drawn too. */
export type Cloth = [id: number, name: string, price: number, skin: string, buffIds: number[], desc: string];

// Plain clothes cost the wage of a few hours, fine ones that of some days, and the last one is to dream of.
export const clothes: Cloth[] = [
  [104005001, '白T恤', 40, 'tee', [], '干净的时候最好看，所以只好看一早上。'],
  [104005002, '海魂衫', 55, 'sailor', [], '没见过海也可以穿。'],
  [104005003, '格子衬衫', 60, 'checked', [], '远看像在写程序。'],
  [104005004, '多袋马甲', 48, 'pockets', [HANDY], '八个口袋，七个放不下手机。'],
  [104005005, '连帽衫', 80, 'hoodie', [], '帽子一拉，全世界小声了一点。'],
  [104005006, '雨衣', 65, 'raincoat', [], '黄得连雨都绕着走。'],
  [104005007, '牛仔外套', 110, 'denim', [], '越旧越值钱，只有它做得到。'],
  [104005008, '运动服', 120, 'tracksuit', [LIGHT], '小羽说穿上它，先快一步。'],
  [104005009, '花边围裙', 90, 'apron', [], '看完广告送的，口袋里还有张菜单。'],
  [104005010, '毛呢大衣', 300, 'wool', [THRIFTY], '领子立起来，讲价都有底气。'],
  [104005011, '西装', 320, 'suit', [TIDY], '面试一次，婚礼三次，都是它。'],
  [104005012, '喜庆礼服', 340, 'festive', [LUCKY], '走到哪儿，哪儿像开张。'],
  [104005013, '金丝大衣', 900, 'golden', [TIDY, LUCKY], '金富贵看了一眼，问在哪儿买的。'],
];

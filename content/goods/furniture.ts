/*
 * Describes the furniture once, in short tuples, and derives two things from them: items for the
 * bag and rows with which a piece can be placed in a room. Both carry the same id, which ties the
 * thing in the bag to the piece in the house. The name of the drawing links a piece to its
 * measurements in `homePieces` and to its icon and prefabs. Souvenirs go through the same steps
 * but stay off the numbered shelves of the shop.
 */
import { coverings, heightOf, homePieces } from '#art/scenes/homePieces';
import { FURNITURE_USE_TYPE, type FurnitureRow, furniture_interactive_type } from '@/world/home/rows';
import { roundMoney } from '@/zvframework/tools/texts';
import { GROUPS, type Thing } from './goods';

const { sit, lie } = furniture_interactive_type;
/**
 * These small objects are the last field of a piece and are laid over its finished row. A piece
 * that needs two of them merges them, as 壁灯 does with `hung` and `lamp`.
 */
const table = { bTable: true } as const;
const lamp = { bLamp: true } as const;
const carpet = { bCarpet: true } as const;
const seat = { interactiveType: sit } as const;
const bed = { interactiveType: lie } as const;
/**
 * This and the next two replace the type `onFloor` that a row has by default. A piece without one
 * of them stands on the floor.
 */
const hung = { type: FURNITURE_USE_TYPE.onWall } as const;
const floor = { type: FURNITURE_USE_TYPE.floor } as const;
const paper = { type: FURNITURE_USE_TYPE.wall } as const;
/** Pieces of one kind that can stand in the house in the country, so that it stays a home and doesn't become a store. */
const MAX_OF_A_KIND = 8;

/**
 * `drawn` must be a key of `homePieces`, because the size of the piece is read from there. `more`
 * can replace any field of the row, even a computed one.
 */
type Piece = [id: number, name: string, drawn: string, price: number, desc: string, more?: Partial<FurnitureRow>];

/** Furniture by shelf of the shop. Small things cost the wage of a morning, a bed that of two days, a bathtub that of ten. */
const shelves: readonly (readonly Piece[])[] = [
  [
    [104004001, '木板床', 'plankBed', 180, '翻身之前，先跟它商量一下。', bed],
    [104004002, '弹簧床', 'springBed', 500, '睡下去，第二天不太想起来。', bed],
    [104004025, '行军床', 'campBed', 95, '睡着像值班，起来像换岗。', bed],
    [104004026, '双人床', 'doubleBed', 1100, '一个人睡也行，就是找不着边。', bed],
  ],
  [
    [104004003, '木椅', 'chair', 35, '四条腿有三条一样长。', seat],
    [104004027, '小板凳', 'stool', 30, '择菜、乘凉、等人，都是它。', seat],
    [104004028, '单人沙发', 'armchair', 260, '谁先下班，今天就归谁。', seat],
    [104004029, '三人沙发', 'sofa', 680, '坐三个人，或者躺一个爸爸。', seat],
    [104004024, '折叠沙发', 'foldingSofa', 460, '白天坐客人，晚上睡客人。', seat],
    [104004030, '摇椅', 'rockingChair', 210, '摇三下，忘一件事。', seat],
  ],
  [
    [104004004, '餐桌', 'diningTable', 150, '人多了就挤，挤了就热闹。', table],
    [104004031, '小方桌', 'squareTable', 48, '一碗面，一双筷子，刚刚好。', table],
    [104004032, '茶几', 'teaTable', 85, '上面放茶，下面放找不到的东西。', table],
    [104004033, '麻将桌', 'mahjongTable', 330, '三缺一的时候，它最委屈。', table],
    [104004034, '书桌', 'desk', 240, '小禾说，抽屉有一个归她。'],
    [104004019, '电脑', 'computer', 1500, '买来学习的。真的是买来学习的。'],
    [104004018, '缝纫机', 'sewingMachine', 380, '哒哒哒，裤腿短了一截。'],
    [104004009, '衣柜', 'wardrobe', 320, '关上门，里面乱不乱没人知道。'],
    [104004005, '书架', 'bookcase', 160, '先放鞋盒，再慢慢放书。'],
    [104004035, '碗柜', 'sideboard', 190, '好碗在里面，等客人来。'],
    [104004036, '鞋柜', 'shoeCabinet', 70, '进门先跟它打招呼。'],
    [104004037, '屏风', 'screen', 170, '一间屋变两间，声音还是一间。'],
    [104004017, '钢琴', 'piano', 1800, '搬上楼用了三个人，四张膏药。'],
    [104004020, '落地镜', 'mirror', 140, '出门前三秒，决定一整天。'],
    [104004007, '座钟', 'grandfatherClock', 95, '半夜敲十二下，一下都不少。'],
  ],
  [
    [104004038, '灶台', 'stove', 420, '妈妈的地盘，别站太近。', { bStove: true }],
    [104004039, '冰箱', 'fridge', 900, '半夜打开，里面的灯最亮。'],
    [104004040, '洗衣机', 'washer', 650, '甩干的时候会自己走两步。'],
    [104004011, '淋浴头', 'shower', 85, '热水三分钟，歌唱到一半。'],
    [104004041, '泡菜坛', 'pickleJar', 32, '腌什么，什么就过得了冬。'],
    [104004042, '煤炉', 'coalStove', 60, '水开了它不说，它唱。', lamp],
    [104004012, '坐便器', 'toilet', 240, '从此不用半夜去一元公厕。'],
    [104004010, '浴缸', 'bathtub', 2000, '永兴妙妙屋的第一大妙处。'],
  ],
  [
    [104004043, '落地灯', 'floorLamp', 130, '给晚回来的人留的。', lamp],
    [104004044, '床头柜', 'bedside', 90, '一盏灯，一杯水，一本没看完的书。', lamp],
    [104004015, '红灯笼', 'lantern', 30, '挂上它，哪天都像过年。', lamp],
    [104004006, '电视机', 'television', 520, '开着不一定看，关了有点静。'],
    [104004013, '鱼缸', 'aquarium', 130, '里面的那位也在看电视。'],
    [104004008, '电话机', 'telephone', 60, '家里人都背得出这个号码。'],
    [104004045, '木壳收音机', 'radio', 110, '拍一下，声音就清楚了。'],
    [104004046, '唱片机', 'gramophone', 360, '只有一张唱片，全家都会唱。'],
    [104004047, '电风扇', 'fan', 75, '摇头，是因为没人问它热不热。'],
    [104004016, '地球仪', 'globe', 45, '转一圈，停下来的地方是厨房。'],
    [104004014, '大盆栽', 'plant', 110, '遮得住墙上那块水印。'],
    [104004048, '仙人掌', 'cactus', 30, '忘了浇水也不怪你。'],
    [104004021, '花瓶', 'vase', 70, '鉴宝阁看过，说是真的花瓶。'],
    [104004022, '年画', 'yearPicture', 32, '胖娃娃抱着鱼，抱了几十年不累。'],
    [104004023, '猫窝', 'catBed', 55, '送猫一只，不退不换，它说了算。'],
    [104004049, '大布熊', 'bear', 88, '不会说话，所以什么都能跟它说。'],
    [104004050, '衣帽架', 'coatStand', 42, '天黑以后别猛回头看它。'],
    [104004051, '跑步机', 'treadmill', 780, '全永兴最贵的晾衣架。'],
  ],
  [
    [104004052, '红地毯', 'redCarpet', 120, '从门口走到饭桌，也算走过了。', carpet],
    [104004053, '蓝地毯', 'blueCarpet', 75, '掉了什么先别动，全在毛里。', carpet],
    [104004054, '圆地毯', 'roundCarpet', 95, '猫认为这是为它画的圈。', carpet],
    [104004055, '草编垫', 'doormat', 30, '进门蹭两下，妈妈看着呢。', carpet],
    [104004056, '风景画', 'painting', 80, '画的是白马村，山是老板想的。', hung],
    [104004057, '挂钟', 'wallClock', 40, '快五分钟，全家都按它迟到。', hung],
    [104004058, '奖状', 'certificate', 30, '小禾的。右边留了八个位置。', hung],
    [104004059, '大窗花', 'paperCut', 30, '妈妈剪的，一刀也没错。', hung],
    [104004060, '旧吉他', 'guitar', 160, '少一根弦，刚好没人会弹。', hung],
    [104004061, '全家福', 'familyPhoto', 120, '爸爸眨眼了，可谁也舍不得重拍。', hung],
    [104004062, '壁灯', 'wallLamp', 70, '半夜找拖鞋，全靠它。', { ...hung, ...lamp }],
    [104004063, '橡木地板', 'floorOak', 300, '光脚踩上去，先响再暖。', floor],
    [104004064, '胡桃地板', 'floorWalnut', 380, '掉了饭粒，一眼看得见。', floor],
    [104004065, '花瓷砖', 'floorTiles', 260, '小禾只踩蓝的。', floor],
    [104004066, '草席地', 'floorTatami', 340, '躺下就是床，站起来是客厅。', floor],
    [104004067, '薄荷墙纸', 'paperMint', 120, '看久了，嘴里凉凉的。', paper],
    [104004068, '碎花墙纸', 'paperFlowers', 140, '蜜蜂来过一次，挺失望。', paper],
    [104004069, '红砖墙纸', 'paperBricks', 140, '搬砖的人回家，还对着砖。', paper],
    [104004070, '星空墙纸', 'paperStars', 180, '关了灯，数到第几颗都能睡着。', paper],
  ],
];
/** Copies that are sold only in the museum's shop. */
export const SOUVENIR = { worker: 127_004_001, dog: 127_004_002 } as const;
/**
 * They are kept out of `shelves` because a piece listed there would get a shelf number and be
 * among the things of the furniture shop.
 */
const souvenirs: readonly Piece[] = [
  [SOUVENIR.worker, '小搬砖俑', 'clayWorker', 120, '摆在家里，它搬着，你歇着。'],
  [SOUVENIR.dog, '看家陶狗', 'clayDog', 90, '不叫，不吃，也不走。'],
];
/**
 * Free for this use because the numbers of real shelves start at 1.
 */
const NOT_IN_THE_SHOP = 0;
/**
 * The shelf number is the position of the list plus 1, so beds are on shelf 1 and carpets, wall
 * pieces and floors on shelf 6. Putting a new list between the others renumbers those behind it.
 */
const pieces = [
  ...shelves.flatMap((shelf, i) => shelf.map((piece) => ({ piece, shelf: i + 1 }))),
  ...souvenirs.map((piece) => ({ piece, shelf: NOT_IN_THE_SHOP })),
];

/** Returns the pieces as items for the bag. Their icons show them as they stand in a room. */
const things = (of: readonly Piece[]): Thing[] => of.map(([id, name, drawn, price, desc]) => [id, name, `home-${drawn}`, price, desc]);
/**
 * Souvenirs are exported apart from these, although `furnitureRows` holds both, so that whoever
 * sells the things can keep the two groups separate.
 */
export const furnitureThings = things(shelves.flat());
export const souvenirThings = things(souvenirs);

/** Rows with which the pieces can be placed in a room. */
export const furnitureRows: FurnitureRow[] = pieces.map(({ shelf, piece: [id, name, drawn, price, desc, more] }) => {
  // A name without a drawing throws here, while the module loads, and not later when someone
  // places the piece.
  const { front, side } = homePieces[drawn]!;
  // Only a drawing with a side view can be turned. It then has prefabs for left and right and a
  // second grid, since a turned piece covers other cells than from the front. Without a side view
  // `turned` is empty, and the row gets `bBanRotate` below.
  const turned = side && { prefabLeft: `game/furniture/${drawn}Left`, prefabRight: `game/furniture/${drawn}Right`, gridTurned: side.size };
  // The order of the fields matters: `more` comes last so that it wins over the defaults. 壁灯 first
  // gets the type `onFloor`, then `onWall` from `hung`. Its price of 70 gives round(70 / 20) = 4
  // for `prosperous`, and the minimum of 1 matters only for pieces cheaper than 10. `img` is added
  // only for drawings listed in `coverings`; otherwise the spread of false adds nothing.
  return {
    id,
    name,
    icon: `icon/home-${drawn}`,
    price,
    sellPrice: roundMoney(price * GROUPS.furniture.sold),
    desc,
    type: FURNITURE_USE_TYPE.onFloor,
    prosperous: Math.max(1, Math.round(price / 20)),
    maxAmount: MAX_OF_A_KIND,
    ...(drawn in coverings && { img: `game/home/${drawn}` }),
    shelf,
    prefabFront: `game/furniture/${drawn}`,
    grid: front,
    height: heightOf(drawn),
    ...(turned ?? { bBanRotate: true }),
    ...more,
  };
});

/**
 * `full`, `feel`: fullness and mood from a portion. A meal costs 0.35 元 for each point of fullness; dishes that are ordered for the mood cost more.
 */
export type Dish = [id: number, name: string, icon: string, price: number, full: number, feel: number, health?: number];

/** Restaurants from which 小飞, the courier, delivers. The ids of dishes never change, because saved orders name them. */
export const kitchens: [id: number, name: string, icon: string, desc: string, dishes: Dish[]][] = [
  [
    707006001,
    '一锅永兴',
    'pot-of-food',
    '锅比店大，菜比话多',
    [
      [707006101, '回锅肉盖饭', 'curry-rice', 18, 51, 2],
      [707006102, '番茄炒蛋饭', 'cooking', 16, 45, 2],
      [707006103, '红烧肉套餐', 'takeout-box', 24, 70, 3],
      [707006104, '一锅杂烩', 'pot-of-food', 20, 57, 2],
      [707006105, '清炒时蔬', 'leafy-green', 9, 20, 0, 3],
      [707006106, '白米饭', 'cooked-rice', 2, 6, 0],
    ],
  ],
  [
    707006002,
    '老街面馆',
    'noodle-soup',
    '汤另装，面不坨',
    [
      [707006111, '招牌牛肉面', 'steaming-bowl', 20, 58, 2],
      [707006112, '雪菜肉丝面', 'noodle-soup', 16, 46, 2],
      [707006113, '鲜肉馄饨', 'dumpling', 16, 45, 2],
      [707006114, '加一份面', 'spaghetti', 4, 11, 0],
      [707006115, '卤蛋', 'tea-egg', 2, 5, 0],
    ],
  ],
  [
    707006003,
    '早点铺',
    'baozi',
    '早点只是名字，晚上也送',
    [
      [707006121, '小笼包一屉', 'baozi', 12, 34, 1],
      [707006122, '豆浆油条', 'youtiao', 7, 19, 1],
      [707006123, '皮蛋瘦肉粥', 'congee', 10, 26, 1, 2],
      [707006124, '葱油饼', 'scallion-pancake', 5, 13, 0],
      [707006125, '茶叶蛋', 'tea-egg', 2, 5, 0],
    ],
  ],
  [
    707006004,
    '麦麦提烤串',
    'lamb-skewer',
    '炭火先唱，肉再熟',
    [
      [707006131, '烤羊肉串五串', 'lamb-skewer', 22, 58, 5],
      [707006132, '烤馕', 'flatbread', 6, 17, 1],
      [707006133, '手抓饭', 'shallow-pan-of-food', 20, 57, 3],
      [707006134, '烤鱿鱼', 'squid', 10, 20, 4],
      [707006135, '烤韭菜', 'leafy-green', 5, 9, 1],
    ],
  ],
  [
    707006005,
    '刀叉西餐',
    'fork-and-knife-with-plate',
    '送来时，刀叉还热着',
    [
      [707006141, '黑椒牛排饭', 'cut-of-meat', 24, 64, 5],
      [707006142, '肉酱意面', 'spaghetti', 20, 54, 4],
      [707006143, '炸鸡汉堡', 'hamburger', 18, 48, 4],
      [707006144, '薯条', 'french-fries', 8, 17, 3],
      [707006145, '蔬菜沙拉', 'green-salad', 12, 20, 1, 5],
    ],
  ],
  [
    707006006,
    '奶茶铺',
    'bubble-tea',
    '珍珠按颗数过',
    [
      [707006151, '珍珠奶茶', 'bubble-tea', 10, 13, 6],
      [707006152, '柠檬茶', 'tropical-drink', 8, 7, 5],
      [707006153, '姜汤', 'teapot', 6, 4, 2, 4],
      [707006154, '小蛋糕', 'shortcake', 10, 15, 6],
      [707006155, '双皮奶', 'custard', 9, 12, 5],
    ],
  ],
];

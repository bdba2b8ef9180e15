/** The four great rewards in the order of their buttons, and how to get each. */
export const prizes = [
  { icon: 'lion', name: '醒狮帽', how: '头套：庆典筹备活动中上交5000材料获得' },
  { icon: 'cloth-festive', name: '喜庆礼服', how: '服饰：庆典筹备活动中全服进度达到80%获得' },
  { icon: 'lion-skateboard', name: '醒狮滑板', how: '载具：完成新春主线前置任务即可获得' },
  { icon: 'photo-lion', name: '年兽', how: '年兽：庆典筹备活动中上交10000材料获得' },
] as const;

/** Other things to do in the street, with their places. */
export const places = [
  {
    menu: 4,
    says: '烟花',
    icon: 'fireworks',
    at: 'BuildingFireworksSaler',
    tells: '点着了就别回头看它，它会害羞。按对了顺序放，天上会多出一朵没人买过的。',
  },
  {
    menu: 5,
    says: '许愿',
    icon: 'diya-lamp',
    at: 'BuildingWishPool',
    tells: '花灯漂出去两个钟头，回来的时候要么亮着，要么湿着。池子里有只青蛙，它比你还急。',
  },
  {
    menu: 6,
    says: '晚会',
    icon: 'performing-arts',
    at: 'yearPedestrainPos9',
    tells: '除夕起连演八晚。节目单写好了，演员没看。坐前排的要小心，会被问话。',
  },
] as const;

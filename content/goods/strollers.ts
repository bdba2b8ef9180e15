/** Who strolls through the new district, and what one hears of them. */
export const strollers: readonly { spineId: string; says: readonly string[] }[] = [
  { spineId: 'p6', says: ['新区就是新，影子都是直的。', '走两步，饿了。再走两步，到了。', '那家的伞比我精神。'] },
  { spineId: 'p9', says: ['我就逛逛。……我都逛第三圈了。', '闻见没？馄饨。', '等我有钱了，也开一家。'] },
  { spineId: 'p10', says: ['这儿以前是我的菜地。现在更香了。', '年轻人，路比地好走。', '坐下歇歇，凳子没意见。'] },
  { spineId: 'p11', says: ['拍照吗？我可以当路人。', '今天的风，像专门吹给这条街的。', '这家店昨天还没有二楼！'] },
  { spineId: 'p13', says: ['逛街不花钱，花的是眼睛。', '别买了。……那个也好看。', '我妈说别走远，没说别走久。'] },
  { spineId: 'p14', says: ['我来考察。对，考察糖水。', '老板在不在？我想夸他两句。', '这条街有出息，灯也有出息。'] },
  { spineId: 'p12', says: ['是我先看见那张桌子的！', '您先。……您先！我说您先！', '今天谁跟我抢买单，我跟谁急。'] },
  { spineId: 'p18', says: ['让我来！我请！', '客气什么！你再客气我生气了！', '排队可以，不许让我。'] },
];

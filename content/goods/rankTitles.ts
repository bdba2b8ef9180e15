/** Titles for the ranks of a season. The player keeps them as items. */
export const rankTitles = [
  { id: 105000201, name: '永兴首富', icon: 'crown', minRank: 1, maxRank: 1, desc: '称号。全镇都想跟你借钱。' },
  { id: 105000202, name: '富甲半街', icon: 'trophy', minRank: 2, maxRank: 3, desc: '称号。另外半街还在努力。' },
  { id: 105000203, name: '会过日子', icon: 'money-bag', minRank: 4, maxRank: 10, desc: '称号。每一分钱都认得你。' },
  { id: 105000204, name: '榜上有名', icon: 'sports-medal', minRank: 11, maxRank: 50, desc: '称号。虽然要往下翻一翻。' },
] as const;

/** What may lie in a box. First a group is chosen, each as often as the others, then a thing of it by weight. */
export interface InertialClickRewardRow {
  id: number;
  group: number;
  weight: number;
  itemId: number;
  amount: number;
}

declare module '@/cfg' {
  interface Tables {
    inertial_click_reward_pool: InertialClickRewardRow;
  }
}

/*
 * Declares how the pet tables depend on each other and on other tables: which fields hold ids of
 * which table, and which fields give or want items. A rule returns a message for a bad row and
 * false for a good one.
 */
import { checks } from '#content/checks';
import { CAT_REWARD } from '#content/goods/pets';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { gives: [9008, Item.ITEM_ID_ROLE_HAT, Item.ITEM_ID_FLASH_LIGHT], wants: [Item.ITEM_ID_PET_GENE] },
  pet_db: {
    gives: ['skinId'],
    wants: ['foods[].0'],
    spine: 'spine_db',
    skinId: 'pet_skin_db',
    rule: ({ foods }) => foods.length === 0 && 'would starve',
  },
  pet_level_db: {
    gives: ['rewards[].0'],
    wants: ['upgradeNeedItems[].0'],
    petId: 'pet_db',
    skillId: 'pet_skill_db',
    // Looks just one level down, which is enough because each row is tested: with levels 1, 2 and
    // 4, the row for 4 is reported.
    rule: ({ petId, level }, { rows }) =>
      level > 1 &&
      !rows('pet_level_db').some((row) => row.petId === petId && row.level === level - 1) &&
      'nobody gets there: a level is missing below',
  },
  pet_skill_db: {
    skillValue: 'buff_db',
    // The game removes these buffs when the pet no longer follows the player, so they mustn't run out by themselves.
    rule: ({ skillValue }, { row }) => skillValue !== undefined && !row('buff_db', skillValue)?.bPersist && 'a pet gives only buffs that last',
  },
  pet_skin_db: { wants: ['id'], petId: 'pet_db' },
  pet_item_skin_db: { wants: ['itemId'], petId: 'pet_db', skinId: 'pet_item_skin_db' },
  pet_item_to_pet_id_db: { wants: ['id'], petId: 'pet_db' },
  pet_gene_db: { 'buffIds[]': 'buff_db' },
  beta_dog_db: {
    gives: ['itemId'],
    taskId: 'plot_main_task_db',
    // The story's betaDogs puts the speeds into its first row alone, so the other rows may lack
    // them.
    rule: ({ id, dogMoveSpeed }) => id === 1 && !dogMoveSpeed && 'the first row says how fast dog and player run',
  },
  cat_reward_db: {
    wants: ['id'],
    'carRewards[].0': 'cat_item_db',
    // At least one reward must be something other than hair or a ticket. An empty list is reported
    // too, since every is true for it.
    rule: ({ carRewards }) =>
      carRewards.every(([id]) => id === CAT_REWARD.hair || id === CAT_REWARD.ticket) && 'the box may be empty: add what can always be given',
  },
});

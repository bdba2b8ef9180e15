/*
 * Names the columns whose ids count as given or wanted; an ore's `itemId` counts as both.
 */
import { checks } from '#content/checks';

export default checks({
  farm_tool_db: { wants: ['id'] },
  mining_output_db: { gives: ['specialWeights[].0'] },
  peach_garden_ore_db: { gives: ['itemId'], wants: ['itemId'] },
  peach_garden_mining_special_item_db: { wants: ['id'] },
});

/*
 * Tells the shared checks which fields of three rebuilding tables hold items given or wanted.
 */
import { checks } from '#content/checks';

export default checks({
  food_and_clothing_contribution_stage_db: { gives: ['rewards[].0'] },
  rebuilding_contribution_stage_db: { gives: ['rewards[].0'] },
  submit_materials_db: { wants: ['submitItem.0'] },
});

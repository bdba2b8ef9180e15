import { dialog } from '@/zvframework/view/view';
import type prefab from './vCoCreationIncentivesDetailDialog.prefab';

/** How to take part in making the game. */
export class vCoCreationIncentivesDetailDialog extends dialog<typeof prefab>() {}

import { dialog } from '@/zvframework/view/view';
import type prefab from './vCoCreationIncentivesDetailDialog.prefab';

/** How to take part. */
export class vCoCreationIncentivesDetailDialog extends dialog<typeof prefab>() {}

import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameBulkSortingGuideDialog.prefab';

/** Explains the job in three pictures. */
export class vGameBulkSortingGuideDialog extends dialog<typeof prefab>() {}

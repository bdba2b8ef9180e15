import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameBulkSortingGuideDialog.prefab';

/** The whole trade in three pictures. */
export class vGameBulkSortingGuideDialog extends dialog<typeof prefab>() {}

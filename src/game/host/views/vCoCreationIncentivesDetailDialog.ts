import { dialog } from '@/zvframework/view/view';
import type prefab from './vCoCreationIncentivesDetailDialog.prefab';

/** Explains how players can help to develop the game. */
export class vCoCreationIncentivesDetailDialog extends dialog<typeof prefab>() {}

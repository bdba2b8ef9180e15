/*
 * Ties the layout of the voting rules to a dialog that adds no behaviour.
 */
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDesForecastActivityDialog.prefab';

export class vDesForecastActivityDialog extends dialog<typeof prefab>() {}

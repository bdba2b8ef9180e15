/*
 * Sets up samples: the dialog with dream 3, and `town2`.
 */
import { prepareScene, type Samples } from '@/play/samples';

export default {
  views: { v2DreamDialog: () => ({ dreamId: 3 }) },
  scenes: { dreamer: () => prepareScene('town2') },
} satisfies Samples;

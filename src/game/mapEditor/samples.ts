/*
 * Gives sample arguments for three editor views; as functions, they create or look up nodes only
 * when called.
 */
import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { MapElement } from './layers';

export default {
  views: {
    vEditorNodeController: () => ({ node: new MapElement('Bench_1', 'Bench').setPosition(120, -40) }),
    vEditorSaveImg: () => ({ target: game.mgrDirector.getSceneRoot() }),
    vEditorInputBox: () => ({ changed: () => {} }),
  },
} satisfies Samples;

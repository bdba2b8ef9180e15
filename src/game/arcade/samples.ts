/*
 * Puts the arcade games into chosen situations. `views` supplies the data that a result dialog
 * needs to open by itself, and `scenes` opens a game and brings it to a certain point. The flying
 * scenes share flyWith(), which steers the dialog's state machine by hand and then leaves the run
 * to a pilot.
 */
import { Component } from '@/engine/component';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { Pilot } from './runner/pilot';
import { ST_CHOOSE_TALENT, ST_GAMING, TALENT, type TalentId } from './runner/states';
import { ST, type vChorusGameDialog } from './views/vChorusGameDialog';
import type { vFlappyBirdGameDialog } from './views/vFlappyBirdGameDialog';

/**
 * Gives the pilot its turn in each frame, for as long as the view it is attached to is updated.
 */
class Flying extends Component {
  pilot!: Pilot;
  override update(dt: number): void {
    this.pilot.look(dt);
  }
}

/** Opens a run with this talent, played by a pilot. */
async function flyWith(talent: TalentId): Promise<vFlappyBirdGameDialog> {
  await prepareScene('town');
  const view = game.mgrDirector.openDialog('vFlappyBirdGameDialog') as vFlappyBirdGameDialog;
  await new Promise<void>((loaded) => void view.waitLoadingFinished(loaded));
  view.FSM.setNextState(ST_CHOOSE_TALENT);
  // Enters the choosing state right away, so that take() finds the dialog there. A step of 0
  // seconds lets no time pass.
  view.FSM.update(0);
  view.take(talent);
  view.FSM.setNextState(ST_GAMING);
  view.addComponent(Flying).pilot = new Pilot(view, { slow: 0, blur: 0 }, 1, random);
  return view;
}

export default {
  views: {
    vChorusResultDialog: () => ({ bSuc: true, rewardScore: 50, reward: 2, rewardAll: 4, cbGoOn() {}, cbReStart() {}, cbClose() {} }),
    vFlappyBirdGameEndDialog: () => ({ curScore: 17, bRevived: false, fCloseDialog() {}, fOnRestartGame() {}, fOnReviveRole() {} }),
  },
  scenes: {
    /** The game 顶门 at its beginning, after three games have been won. */
    doorOpen: async () => {
      await prepareScene('town');
      for (let won = 0; won < 3; won++) game.mgrSmallGame01.commitProgress();
      game.mgrDirector.openDialog('vSmallGame01Dialog');
    },
    flyStart: async () => {
      await prepareScene('town');
      game.mgrDirector.openDialog('vFlappyBirdGameDialog');
    },
    /** The singing game in the middle of a song. */
    chorusGame: async () => {
      await prepareScene('town');
      const view = game.mgrDirector.openDialog('vChorusGameDialog', { type: 1 }) as vChorusGameDialog;
      await new Promise<void>((loaded) => void view.waitLoadingFinished(loaded));
      view.FSM.setNextState(ST.begin);
      // Two updates are needed: the first enters ST.begin, whose entry asks for ST.game, and the
      // second enters that. onNote() ignores taps in earlier states.
      view.FSM.update(0);
      view.FSM.update(0);
      // Taps the song's own first notes in order, so they all count as right.
      for (const id of view.stageData.notes.slice(0, 3)) view.onNote(id);
    },
    flyDumplings: async () => void (await flyWith(TALENT.BULLET)),
    flyShadows: async () => void (await flyWith(TALENT.SEPARATION)),
    flyDoors: async () => void (await flyWith(TALENT.TRANSFER)),
    flyString: async () => void (await flyWith(TALENT.CONTROL)),
    flyPot: async () => void (await flyWith(TALENT.INVINCIBLE)),
  },
} satisfies Samples;

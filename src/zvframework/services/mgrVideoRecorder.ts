/*
 * Sends recording commands to the host and measures how long the recording runs. Two states are
 * kept apart: `bRecordVideo` follows the commands sent from here, while `recordStatus` changes
 * only through `setRecordStatus`. A timer that ticks once a second counts the length and ends the
 * recording at the limit. That length then decides whether the video can be shared.
 */
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';

export enum RECORD_STATUS {
  PRE_RECORD = 1,
  RECORDING = 2,
  RECORD_FINISH = 3,
}
type Action = 'start' | 'stop' | 'pause' | 'resume';

/** Records the screen as a video, if the host can do that. Times are in seconds. */
export class mgrVideoRecorder extends Manager {
  /** The state that the host has reported. */
  private static recordStatus = RECORD_STATUS.PRE_RECORD;
  /** Whether the game has asked for a recording. */
  static bRecordVideo = false;
  /**
   * Counted in ticks while recording. It is reset at a start and not at a stop, so that
   * `canVideoShare` can still judge a finished recording.
   */
  private static lastRecordVideoTime = 0;
  static recordGameVideoActioningName: Action | null = null;
  /** Least length of a recording in seconds. Shorter ones aren't worth sharing. */
  static readonly minRecordTimeAuto = 15;
  static readonly maxRecordTime = 250;
  private static clock: Timer | null = null;

  static override onLoad(): void {
    super.onLoad();
    // Keeps the existing timer if `onLoad` runs again; a second one would count each second twice.
    mgrVideoRecorder.clock ??= Timer.callLoop(1, () => mgrVideoRecorder.onTimerLoop(), true);
  }

  private static act(action: Action, ...length: [isRecordVideo?: true, seconds?: number]): void {
    game.mgrSdk.recordGameVideo(action, ...length);
    mgrVideoRecorder.recordGameVideoActioningName = action;
    // Pausing clears the flag as stopping does, so paused seconds don't count. Resuming sets it
    // again and the count goes on from where it was.
    mgrVideoRecorder.bRecordVideo = action === 'start' || action === 'resume';
  }
  static startRecordGameVideo(durationTime: number): void {
    if (!game.mgrChannel.canUseVideoRecord()) return;
    // Ends a running recording first. If none was asked for, this sends nothing to the host.
    mgrVideoRecorder.stopRecordGameVideo();
    mgrVideoRecorder.lastRecordVideoTime = 0;
    mgrVideoRecorder.act('start', true, durationTime);
  }
  static tryStartRecordGameVideo(durationTime = 60): void {
    // Goes by the reported state, not by `bRecordVideo`, so a start that hasn't been reported yet
    // doesn't hold back another one.
    if (mgrVideoRecorder.recordStatus !== RECORD_STATUS.RECORDING) mgrVideoRecorder.startRecordGameVideo(durationTime);
  }
  static stopRecordGameVideo(): void {
    if (game.mgrChannel.canUseVideoRecord() && mgrVideoRecorder.bRecordVideo) mgrVideoRecorder.act('stop');
  }
  static pauseRecordGameVideo(): void {
    if (game.mgrChannel.canUseVideoRecord()) mgrVideoRecorder.act('pause');
  }
  static resumeRecordGameVideo(): void {
    if (game.mgrChannel.canUseVideoRecord()) mgrVideoRecorder.act('resume');
  }

  private static onTimerLoop(): void {
    if (!mgrVideoRecorder.bRecordVideo) return;
    mgrVideoRecorder.lastRecordVideoTime++;
    // The tick that brings the count to 250 sends the stop, which clears the flag and so ends the
    // counting.
    if (mgrVideoRecorder.lastRecordVideoTime >= mgrVideoRecorder.maxRecordTime) mgrVideoRecorder.stopRecordGameVideo();
  }

  static setRecordStatus(status: RECORD_STATUS): void {
    mgrVideoRecorder.recordStatus = status;
    // Sent after the new state is stored, so listeners that ask `getRecordStatus` get the new one.
    // It is sent even if the state is the same as before.
    MsgHandler.sendMsg('MSG_VIDEO_RECORDER_STATE_CHANGE');
  }
  static getRecordStatus(): RECORD_STATUS {
    return mgrVideoRecorder.recordStatus;
  }
  static getLastRecordVideoTime(): number {
    return mgrVideoRecorder.lastRecordVideoTime;
  }
  static isRecording(): boolean {
    return mgrVideoRecorder.bRecordVideo && mgrVideoRecorder.recordStatus === RECORD_STATUS.RECORDING;
  }
  static canVideoShare(): boolean {
    return mgrVideoRecorder.lastRecordVideoTime >= mgrVideoRecorder.minRecordTimeAuto;
  }
  static isCopOpenVideoRecord(): boolean {
    // Needs both the number 1 in the configuration and a channel that supports sharing.
    return game.mgrSdk.getCopNumberValueByKey('b_record_video') === 1 && game.mgrChannel._isSupportRecordShare;
  }
  static isOpenVideoRecord(): boolean {
    return mgrVideoRecorder.isCopOpenVideoRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrVideoRecorder: typeof mgrVideoRecorder;
  }
}

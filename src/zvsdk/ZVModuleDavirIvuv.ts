import { accountAnswers } from './simulator/accountAnswers';
import { adAnswers } from './simulator/adAnswers';
import { deviceAnswers } from './simulator/deviceAnswers';
import { mailAnswers } from './simulator/mailAnswers';
import { rankAnswers } from './simulator/rankAnswers';
import { type Answers, Simulation } from './simulator/Simulation';
import { ZVChannelModuleWebmobileBase } from './ZVChannelModuleWebmobileBase';
import { CMD, PRIORITY } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';
import { ZVSdkManager } from './ZVSdkManager';

/** Before the modules that ask real servers; after none but them does a real clipboard come. */
const FIRST = 2;

/**
 * Plays every outside service where there is none: it asks its yes/no question and answers as the real service does. Whoever
 * sees the channel name "davirivuv" is on the test channel.
 */
export class ZVModuleDavirIvuv extends ZVChannelModuleWebmobileBase {
  override readonly className = 'ZVModuleDavirIvuv';

  override init(): void {
    super.init();
    const { channelInfo } = ZVSdkManager.getInstance();
    channelInfo.channelName = 'davirivuv';
    Object.assign(channelInfo.result, {
      uuid: this.sdkUserId.split('_')[1]!,
      appName: 'Yongxing',
      copChannelId: '0',
      cdkChannelId: '0',
      isUseSdkRank: true,
      isSupportUserCloudStorage: true,
    });
    const simulation = new Simulation(this);
    const all: Answers = {
      ...accountAnswers(simulation),
      ...adAnswers(simulation),
      ...rankAnswers(simulation),
      ...mailAnswers(simulation),
      ...deviceAnswers(simulation),
    };
    const clipboard: string[] = [CMD.CMD_SET_CLIPBOARD_DATA, CMD.CMD_GET_CLIPBOARD_DATA];
    for (const [command, answer] of Object.entries(all)) {
      sdkBus.addListener(command, clipboard.includes(command) ? PRIORITY.NONE : FIRST, (event) => {
        event.stopImmediatePropagation();
        answer(event.data);
      });
    }
  }
}

/*
 * Builds the rows of a checker panel for the statistics upload: the current mode with a switch,
 * the user id, a whitelist check and a report of the collected logs. The rows hold callbacks that
 * reach the managers through the one `sdk` object passed in. Switching the mode writes to the
 * statistics manager and then refreshes the label, while the whitelist check asks the server and
 * answers the game only on success.
 */
import { button, type ItemRecord, label, newLine } from '../checker/MCItem';
import { ZVClipboardManager } from '../ZVClipboardManager';
import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import type { ZVSdkManager } from '../ZVSdkManager';
import { ZVTools } from '../ZVTools';

const mode = (sdk: ZVSdkManager): string => `当前数据上传模式:${sdk.statisManager.getPostVastlogMode() ? '测试模式' : '正式模式'}`;

function chooseMode(sdk: ZVSdkManager): void {
  const { moduleCheckerManager: checker, statisManager } = sdk;
  // Read once, before the picker opens, so the id shown in the option is the same one that is
  // stored on choosing it.
  const id = checker.getItemText('labelPostTestModeUserId');
  const modes = [
    { text: `测试模式 ( 用户id:${id})`, value: 1 },
    { text: '正式模式', value: 0 },
  ];
  checker.showPickerDialog('切换数据上传模式:', modes, (test) => {
    // Only test mode needs an id. With an empty box the choice ends here, and the mode, the stored
    // id and the label stay as they were.
    if (test && !id) {
      checker.alertPrompt('提示', '请设置测试用户id', '好的', null);
      return;
    }
    statisManager.postVastlogTestUserId = test ? id : null;
    checker.showMsgTip(test ? '已开启测试模式' : '测试模式已关闭');
    statisManager.setPostVastlogMode(test === 1);
    // Has to follow `setPostVastlogMode`, because `mode` reads the state back from the manager and
    // would otherwise give the old text.
    checker.setItemText('labelPostDataMode', mode(sdk));
  });
}

function copyUserId({ moduleCheckerManager: checker, channelInfo }: ZVSdkManager): void {
  ZVClipboardManager.getInstance().setClipboardData(channelInfo._sdkUserId, (done) =>
    checker.alertPrompt('温馨提示', done ? '复制成功' : '复制失败', '知道了', null),
  );
}

/** Lets users on the server's list open the game's own testing tools. */
function checkWhiteUser(sdk: ZVSdkManager): void {
  const { moduleCheckerManager: checker } = sdk;
  const fail = (why: string) => checker.alertPrompt('温馨提示', `验证失败\n${why}`, '知道了', null);
  const query = {
    gameId: ZVConfig.getText('s_sdk_cop_game_id'),
    userId: sdk.channelInfo._sdkUserId,
    channelId: ZVConfig.getText('s_sdk_cop_channel_id'),
    platform: 'H5',
  };
  ZVTools.httpGet({
    url: `${ZVConfig.getText('s_sdk_server_url')}checkwhiteuser?${new URLSearchParams(query)}`,
    timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
    success: (text) => {
      let answer: { code?: number; msg?: string };
      try {
        // The body `null` is valid JSON, so it becomes an empty object here. It then takes the
        // defaults below, code 0 and 位置错误, and counts as a failure.
        answer = (JSON.parse(text) as typeof answer | null) ?? {};
      } catch {
        answer = { code: 0, msg: 'responseText' };
      }
      const { code = 0, msg = '位置错误' } = answer;
      if (code !== 1) {
        fail(msg);
        return;
      }
      // The game gets its answer only once this prompt calls back. A failed check shows a prompt
      // and sends the game nothing.
      checker.alertPrompt('温馨提示', '验证通过', '知道了', () => {
        sdk.response(CMD.CMD_CHECKDEBUG_WHITEUSER_RESULT, { code: 1, isWhiteUser: true, msg: '当前用户是白名单用户' });
      });
    },
    fail: (error) => fail(JSON.stringify(error)),
  });
}

export function statisItems(sdk: ZVSdkManager): ItemRecord[] {
  const { statisManager, moduleCheckerManager: checker } = sdk;
  // These four are read when the rows are built, whereas `logs` formats them anew at each press.
  const { commonEventLog, levelStartLog, videoPointLog, buyActionLog } = statisManager;
  // Kinds without text are dropped with their heading: if only purchases have lines, the report is
  // 【购买】 and those lines.
  const logs = () =>
    [
      ['点', statisManager.genPointEventLog()],
      ['事件', statisManager.getCountLog(commonEventLog)],
      ['关卡开始', statisManager.getCountLog(levelStartLog)],
      ['关卡结束', statisManager.getLevelCompletetLog()],
      ['视频', statisManager.getCountLog(videoPointLog)],
      ['购买', statisManager.getCountLog(buyActionLog)],
      ['货币', statisManager.getCoinChangeLog()],
    ]
      .filter(([, lines]) => lines)
      .map(([heading, lines]) => `【${heading}】\n${lines}`)
      .join('\n');
  // `chooseMode` finds the label and the input box by these names, so they must change together.
  return [
    newLine,
    label(mode(sdk), 'labelPostDataMode'),
    { type: 'inputBox', name: 'labelPostTestModeUserId', text: statisManager.postVastlogTestUserId ?? '' },
    button('切换模式', () => chooseMode(sdk)),
    newLine,
    button('复制用户id', () => copyUserId(sdk)),
    button('验证白名单', () => checkWhiteUser(sdk)),
    button('上报统计', () => checker.showBigTextWithPickerDialog('上报统计', logs(), 40)),
    newLine,
  ];
}

import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { picture, show as showPicture } from '@/kit/build';
import { type Splashed, splashIn } from '@/kit/splash';
import { TypedLine } from '@/kit/TypedLine';
import { glass } from '@/world/stage/StageWeather';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { dialog, dialogOn } from '@/zvframework/view/view';
import type { RadioStationConversationRow, RadioStationNewsRow } from './rows';
import type { Studio } from './studio';

const SIGN = 0.08;
const TALKS = 'talk';
/** Height of the neck in the picture of the headphones, as a share. */
const NECK = 4 / 110;

/** The common part of both radio studios: two hosts read the week's news line by line, and the window shows a picture of it. */
abstract class RadioDialog extends dialog<Studio, Splashed>() {
  protected newId = 0;
  protected newData: RadioStationNewsRow | undefined;
  private curConversationData: RadioStationConversationRow | undefined;
  private typed!: TypedLine;
  private hosts: { name: string; idleAnim: string; spine: Spine }[] = [];

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.typed = new TypedLine(this.labelConversation, SIGN);
    const { width, height } = this.spriteNewPc.node;
    glass(this.spriteNewPc.node, { x: 0, y: 0, width, height });
    this.begin();
    splashIn(this);
  }
  protected override onDestroy(): void {
    this.removeHosts();
    super.onDestroy();
  }

  /** Begins the current news at its first line. */
  protected begin(): void {
    this.typed.stop();
    this.removeHosts();
    this.fill();
    this.show();
    game.mgrRadioStation.oppenRadioStation();
  }
  protected fill(): void {
    this.newId = game.mgrRadioStation.curNewId;
    this.newData = cfg.get_radio_station_news_db(this.newId);
    const { conversationId = 0, hosts = [], desc = '', highlightDesc = '', picture: scene = '' } = this.newData ?? {};
    this.curConversationData = cfg.get_radio_station_conversation_db(conversationId);
    this.labelDesc.string = desc;
    this.richTextEffectDesc.string = highlightDesc;
    showPicture(this.spriteNewPc, scene);
    const names = [this.labelHostName1, this.labelHostName2];
    for (const [i, stand] of [this.nodeNpc1, this.nodeNpc2].entries()) names[i]!.string = this.seat(hosts[i] ?? 0, stand, i === 0);
  }
  /**
   * Puts a host with headphones behind the desk, and returns the host's name. `bTurned`: looks to the right; figures are drawn looking to the left.
   */
  private seat(hostId: number, stand: Node, bTurned: boolean): string {
    const host = cfg.get_radio_station_host_db(hostId);
    if (!host) return '';
    const spine = game.mgrPool.get('spine', host.spineId);
    if (!spine) return host.name;
    stand.addChild(spine);
    spine.scaleX = bTurned ? -host.scale : host.scale;
    spine.scaleY = host.scale;
    spine.play(host.idleAnim);
    spine.link(picture('game/radio/ears').setAnchorPoint(0.5, NECK), 'head');
    this.hosts.push({ ...host, spine });
    return host.name;
  }
  private removeHosts(): void {
    for (const { spine } of this.hosts) game.mgrPool.put(spine);
    this.hosts = [];
  }

  protected show(): void {
    this.nodeNoStart.active = true;
    this.nodeStart.active = false;
    this.buttonContinue.node.active = false;
    if (game.mgrRadioStation.bLookOutNew || this.bSilent) this.radioNewOver();
    else this.playNews();
  }
  /** Whether the hosts are silent, even if there is news. */
  protected bSilent = false;

  private get next(): RadioStationConversationRow | undefined {
    return cfg.get_radio_station_conversation_db(this.curConversationData?.nextId ?? 0);
  }
  private playNews(): void {
    this.buttonContinue.node.active = false;
    const { talkName = '', conversation = '' } = this.curConversationData ?? {};
    this.labelTalkName.string = talkName;
    this.letTalk(talkName);
    this.typed.say(conversation, () => {
      this.letTalk('');
      if (this.next) this.buttonContinue.node.active = true;
      else this.radioNewOver();
    });
  }
  private letTalk(who: string): void {
    for (const { name, idleAnim, spine } of this.hosts) {
      const motion = name === who ? TALKS : idleAnim;
      if (spine.getCurAnimation() !== motion) spine.play(motion);
    }
  }
  protected radioNewOver(): void {
    this.nodeNoStart.active = false;
    this.nodeStart.active = true;
    this.buttonContinue.node.active = false;
    if (!game.mgrRadioStation.bLookOutNew && !this.next) game.mgrRadioStation.lookOutNew();
    while (this.next) this.curConversationData = this.next;
    this.labelTalkName.string = this.curConversationData?.talkName ?? '';
    this.labelConversation.string = this.curConversationData?.conversation ?? '';
  }

  onTouchButtonContinue(): void {
    this.curConversationData = this.next ?? this.curConversationData;
    this.playNews();
  }
  /** Shows the whole line at once, for quick readers. */
  onTouchNodeTalk(): void {
    this.typed.finish();
  }
}

export const radioDialog = <P>() => dialogOn<RadioDialog, P, Splashed>(RadioDialog);

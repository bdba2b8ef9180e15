/*
 * Draws the rows of a chat, 284 units wide. `ChatLine` looks its message up in the tables and
 * takes its height from a bubble or a picture; `TalkBegins` puts a date between two talks.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { picture, words } from '@/kit/build';
import { ChatBubble } from '@/kit/ChatBubble';

const WIDTH = 284;
const FACE = 38;

/** One message of the messenger: those of others with their face. */
export class ChatLine extends Node {
  constructor(chatId: number, npcId: number) {
    super('line');
    const { bPlayer = false, content = '', picture: path, pictureSize: [width = 100, height = 100] = [] } = cfg.get_plot_chat_db(chatId)!;
    const body = path ? picture(path, { width: width || 100, height: height || 100 }) : new ChatBubble(content, bPlayer, content);
    this.setContentSize(WIDTH, Math.max(FACE, body.height) + 4);
    const edge = WIDTH / 2 - body.width / 2;
    const top = this.height / 2 - 2;
    // `edge` puts the player's body flush right: one 100 wide gets 142 - 50 = 92. For others, 44 -
    // 92 = -48 leaves the left 44 units to the face.
    this.addChild(body).setPosition(bPlayer ? edge : FACE + 6 - edge, top - body.height / 2);
    if (bPlayer) return;
    const face = this.addChild(picture(cfg.get_plot_npc_db(npcId)!.icon, { width: FACE, height: FACE }));
    face.setPosition((FACE - WIDTH) / 2, top - FACE / 2);
  }
}

/** Between two talks: when the second one began. */
export class TalkBegins extends Node {
  constructor(time: number) {
    super('begins');
    const date = new Date(time * 1000);
    const { node } = words(`${date.getMonth() + 1}月${date.getDate()}日`, 'note');
    this.setContentSize(WIDTH, 26);
    this.addChild(node);
  }
}

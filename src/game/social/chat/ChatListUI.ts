/*
 * Draws a row of the chat in one of three forms: a time marker, news without a speaker, or a
 * spoken line with head, name and bubble. `dataChange` picks the form, and `#showOnly` hides the
 * other two and gives the row its height. A spoken line is filled and measured first, then the
 * bubble is sized around it, and only then are the parts placed, because each step uses the sizes
 * of the one before. Taps and links read the row's current data and pass it on to other services
 * or views.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { escapeMarkup } from '../../../engine/text/markup.ts';
import { Contents } from '../../../ui/Contents.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { markupOfLine } from '../notice/colouredLine.ts';
import { channel } from './channels.ts';
import {
  addTimeShowLab,
  type ChatLine,
  type ChatMsgModel,
  emojiOf,
  isOwn,
  type ShareInfo,
  shareOf,
  type TimeMarker,
} from './lines.ts';
import { lookAtShare, qualityOfShare } from './shareables.ts';

const BUBBLE = { other: 'image/bubble/bubble1.png', own: 'image/bubble/bubble0.png' } as const;
/** Between a bubble's edges and its content. The bubble's tail takes some of the room at the bottom. */
const PADDING = { side: 20, top: 14, bottom: 28 } as const;
/** Distances from the cell's edge, on the speaker's side. */
const MARGIN = { head: 4, name: 94, bubble: 88 } as const;

function bubbleOf(line: ChatMsgModel): string {
  const own = isOwn(line);
  // The bubble stored with the line wins. Without one, the player's own line takes the bubble he
  // wears now, and another's takes 0.
  const worn = line.bubble ?? (own ? getInstance('ChatBubbleService').useId : 0);
  // `||` also catches a row with an empty `bg`, so a bubble always gets a picture.
  return Table.get('bubbleConfig', worn)?.bg || (own ? BUBBLE.own : BUBBLE.other);
}

/**
 * Own calls are left out, so a player gets no link to accept his own.
 */
const isCallForHelp = (line: ChatMsgModel): boolean => line.isXJMZZhuZhen !== 0 && !isOwn(line);

/** What the game has written is coloured; what a player has written shows letter for letter. */
function markupOf(line: ChatMsgModel): string {
  // These words come from the game and carry colours, so they go through `markupOfLine` and not
  // through the escaping below.
  if (line.sectWar) return markupOfLine(line.sectWar);
  const help = isCallForHelp(line) ? `<font color="#1b66b8" href="1">${T.CHAT_HELP}</font>` : '';
  // Only the player's text is escaped. The link is added afterwards, or its tag would show as
  // letters too.
  return escapeMarkup(line.text) + help;
}

/** One line of the chat, as high as it needs to be. */
export class ChatListUI extends sceneItem('Chat/ChatList')<ChatLine | TimeMarker> {
  /** The width at which words are broken into another line. */
  readonly #widest = this.x_words.width;

  constructor() {
    super();
    // Bound once here and not in `dataChange`, which runs for each new line. `#followLink` looks
    // up the line at the time of the tap.
    for (const words of [this.x_words, this.x_xiTongLab]) words.on('link', this.#followLink, this);
  }

  override dataChange(line: ChatLine | TimeMarker): void {
    // A time marker is known by its missing `cmd`, so this test has to come before those that read
    // it.
    if (!('cmd' in line)) {
      this.x_addTimeShow.text = addTimeShowLab(line.time);
      this.#showOnly(this.x_addTimeImg, this.x_addTimeImg.height);
    } else if (line.cmd === channel.system) this.#showNews(line.text);
    else if (line.sectWar && !line.userId) this.#showNews(line.sectWar);
    else this.#showSpoken(line);
  }
  /** A coloured line without a speaker. */
  #showNews(text: string): void {
    this.x_titleLab.text = T.XITONG;
    this.x_xiTongLab.markup = markupOfLine(text);
    // The height can be read only after the markup is set. The 12 is room around the text.
    this.#showOnly(this.x_xiTongGroup, this.x_xiTongLab.textHeight + 12);
  }
  #showOnly(part: Node, height: number): void {
    for (const it of [this.x_addTimeImg, this.x_xiTongGroup, this.x_spoken]) it.visible = it === part;
    part.height = height;
    this.height = height;
  }

  #showSpoken(line: ChatMsgModel): void {
    const { x_head: head, x_nameGroup: name, x_bubble: bubble } = this;
    const own = isOwn(line);
    const face = getInstance('LeadActorService').getHeadImage(line.fashion, line.sex);
    head.initHead(face, line.frameId, !own, this, () => getInstance('FriendService').targetUser(line.userId));
    this.x_nameLab.text = line.name;
    this.x_serverLab.text = `[s${line.serverId}]`;
    // Comes before the sizing of the bubble, which needs the measured content.
    const { content, width, height } = this.#fillBubble(line);
    bubble.skin = bubbleOf(line);
    // Content of 100 by 30 gives a bubble of 140 by 72. Content narrower than 24 counts as 24, so
    // a single letter still gets a bubble of 64.
    bubble.size(Math.max(width, 24) + 2 * PADDING.side, height + PADDING.top + PADDING.bottom);
    // The player's own lines are the mirror image of the others'.
    const leftOf = (margin: number, breadth: number) => (own ? this.width - margin - breadth : margin);
    // In a row 600 wide, a head of 80 stands at 4 for others and at 600 - 4 - 80 = 516 for the
    // player.
    head.x = leftOf(MARGIN.head, head.width);
    name.x = leftOf(MARGIN.name, name.width);
    // Uses the bubble's new width. In a row of 600, an own bubble of 140 begins at 372, and its
    // content at 392.
    content.x = leftOf(MARGIN.bubble, bubble.width) + PADDING.side;
    // A breadth of 0 gives the edge nearest the speaker. The own bubble is flipped there and grows
    // to the left: from 512 back to 372 in the same example, which is where the content expects
    // it.
    bubble.x = leftOf(MARGIN.bubble, 0);
    bubble.scaleX = own ? -1 : 1;
    this.#showOnly(this.x_spoken, bubble.y + bubble.height);
    // Puts the head at the foot of the row, so it has to wait until `#showOnly` has set the
    // height.
    head.y = this.height - head.height;
  }
  #fillBubble(line: ChatMsgModel): { content: Node; width: number; height: number } {
    const { x_words: words, x_emoIcon: face, x_shareBox: card } = this;
    const share = shareOf(line);
    const emoji = Table.get('emojiConfig', emojiOf(line));
    // A share goes before an emoji, and plain words are what remains.
    const content = share ? card : emoji ? face : words;
    for (const it of [words, face, card]) it.visible = it === content;
    if (share) this.#showShare(share);
    else if (emoji) face.skin = emoji.image;
    else {
      // The line shown before has shrunk this width to its own text. Without the reset, a long
      // line after a short one would be broken far too early.
      words.width = this.#widest;
      words.markup = markupOf(line);
      // Shrinks the field to the text, so that the bubble fits a short line; the 1 is slack beyond
      // the measured width.
      words.size(words.textWidth + 1, words.textHeight);
    }
    return { content, width: content.width, height: content.height };
  }
  #showShare(share: ShareInfo): void {
    const { x_indexName: kind, x_propName: name } = this;
    kind.text = T.CHAT_SHARED + share.indexName.slice(0, 2);
    name.text = share.propName.slice(0, 14);
    name.color = Contents.nameColour(qualityOfShare(share));
    // Read after both texts are set. Widths of 60 and 100 make a card of 168, with a gap of 8
    // between them.
    this.x_shareBox.width = kind.width + 8 + name.width;
  }

  #followLink(): void {
    const line = this.data;
    if (!('cmd' in line)) return;
    // A line's own `fun` goes before the rules of the channels below.
    if (line.fun) line.fun();
    else if (line.cmd === channel.system) {
      if (line.jumpType) getInstance('PackService').jumpView(line.jumpType);
    }
    // In every channel, the link of a call for help accepts it.
    else if (isCallForHelp(line)) getInstance('PublicGame2Fun').setXJMZFriendCL(1, String(line.userId), true);
  }

  override touchTapHandler({ target, stageX, stageY }: Touch): void {
    const line = this.data;
    // Markers and system lines have no speaker and no share to look at.
    if (!('cmd' in line) || line.cmd === channel.system) return;
    if (target === this.x_shareBox) lookAtShare(line);
    else if (target === this.x_nameGroup && !isOwn(line)) {
      // Stage coordinates, because `ChatDuty` converts them to its own. The line itself serves as
      // the player, since it has his id, server and name.
      getInstance('ViewControl').addSmallPanel(makeView('ChatDuty', { x: stageX, y: stageY, player: line }));
    }
  }
}

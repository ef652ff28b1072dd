/*
 * Keeps the list of notices and handles publishing, searching and opening a proposal. Answers pass
 * through `entryOf`, which makes them fit to show, and every change ends in `setWallArr`, which
 * tells the views. Publishing checks the rules first, sends, and changes the wall once the answer
 * holds a notice. `MarriageService` builds on this class and sets `marriageCd` from its own
 * replies.
 */
import { HOUR, MINUTE } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { MarriageInfo, Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { whileHere } from '../../common/whileHere.ts';
import { Draft } from '../chat/Draft.ts';
import { inOneLine, MOST } from '../chat/lines.ts';
import { isMarriageOpen, isWallClosed, marriageSetting } from './rules.ts';
import { WeddingPackets } from './WeddingPackets.ts';

const MARRIAGE_WALL = 21702;
const FING_MSG = 21704;
const FING_MARRIAGE = 21705;

const PAGE = 6;
const search = { notOnWall: 2, found: 3 } as const;

/** A notice on the wall. Its `petName` begins with the server. */
export interface MarriageWallInfoModel extends MarriageInfo {
  /** The bride price. */
  award: string;
}

/**
 * Takes a raw notice, not an entry: a second pass would put the server before the name again. A
 * tier that isn't in the table gives an empty price.
 */
const entryOf = (notice: MarriageInfo): MarriageWallInfoModel => ({
  ...notice,
  petName: `S${notice.serverId}.${inOneLine(notice.petName).slice(0, MOST.name)}`,
  text: inOneLine(notice.text).slice(0, MOST.words),
  award: Table.get('marriedPacketConfig', notice.awardId)?.marriedPrice ?? '',
});

export const ownId = (): number => getInstance('UserDataModel').user_id;

/** The layer of `MarriageService` that keeps the wall, on which single players look for a partner. */
export class MarriageWall extends WeddingPackets {
  /** Until when the player can't look for a partner after a divorce, in ms. */
  marriageCd = 0;
  /** The notices on the wall, the newest first. */
  wallArr: MarriageWallInfoModel[] = [];

  readonly wallTold = new Freshness();
  /** The notice that the player writes. */
  readonly notice = new Draft();

  wallMsg(): void {
    SocketControl.fetch(MARRIAGE_WALL, this.wallMsgCall, this);
  }
  wallMsgCall({ marriage }: Replies[typeof MARRIAGE_WALL]): void {
    // Renewed before `setWallArr` sends its message, so that a view which redraws on it finds the
    // wall known, even if it is empty.
    this.wallTold.renew();
    const entries = marriage.flatMap(({ value }) => (value ? [entryOf(value)] : []));
    this.setWallArr(entries.sort((a, b) => b.issueTime - a.issueTime));
  }
  /**
   * Takes a whole new array. Changing `wallArr` in place would leave the views without a message.
   */
  setWallArr(entries: MarriageWallInfoModel[]): void {
    this.wallArr = entries;
    Message.send(MsgCMD.MARRIAGE_WALL);
  }
  refreshWallArr(entry: MarriageWallInfoModel): void {
    // Keeps one notice for each player: his older one goes, and the new one stands first without
    // sorting. The next answer to `wallMsg` sorts by time again.
    this.setWallArr([entry, ...this.wallArr.filter(({ userId }) => userId !== entry.userId)]);
  }
  removeWallArr(id: number): void {
    this.setWallArr(this.wallArr.filter(({ userId }) => userId !== id));
  }
  getById(id: number): MarriageWallInfoModel | undefined {
    return this.wallArr.find(({ userId }) => userId === id);
  }
  /**
   * At least 1, so an empty wall still has a page to show. 13 notices give 13 / 6, rounded up to
   * 3.
   */
  get pages(): number {
    return Math.max(1, Math.ceil(this.wallArr.length / PAGE));
  }
  /** Pages count from 1. */
  getWallArr(page: number): MarriageWallInfoModel[] {
    // With 13 notices page 3 is `slice(12, 18)`, which holds the last one. Without the check page
    // -1 would be `slice(-12, -6)`, counted from the end of the wall.
    return page < 1 ? [] : this.wallArr.slice(PAGE * (page - 1), PAGE * page);
  }

  // ---- publishing

  /** Whether the time after a divorce is over. */
  marriageCD(isTips = false): boolean {
    const left = this.marriageCd - TimeUtil.now();
    // Rounded up, so the tip doesn't promise too little: 61 minutes left show as 2 hours.
    if (left > 0 && isTips) TipsControl.show(T.MARRIAGE31 + Math.ceil(left / HOUR) + T.XIAOSHI + T.MARRIAGE32);
    return left <= 0;
  }
  canWall(): boolean {
    // Looks at the notices held here, so the answer is as fresh as the wall. Without an own notice
    // there is nothing to wait for.
    const own = this.getById(ownId());
    return !own || TimeUtil.now() > own.issueTime + marriageSetting('married_publish_time') * MINUTE;
  }
  findMarriage(awardId: number, text: string): void {
    if (!isMarriageOpen(true) || !this.marriageCD(true)) return;
    if (isWallClosed(TimeUtil.getTimeToZeroPoint())) TipsControl.show(T.MARRIAGE12);
    else SocketControl.send(FING_MARRIAGE, { text, awardId }, this.findMarriageCall, this);
  }
  findMarriageCall({ model }: Replies[typeof FING_MARRIAGE]): void {
    if (!model) return;
    // The draft is cleared here and not on sending, so the player keeps his words if the request
    // fails.
    this.notice.clear();
    TipsControl.show(T.MARRIAGE20);
    this.refreshWallArr(entryOf(model));
    Message.send(MsgCMD.MARRIAGE_PUBLISHED);
  }

  // ---- finding somebody

  findMsg(name: string): void {
    if (name) SocketControl.sendChoice(FING_MSG, { name }, whileHere(this.findMsgCall), this);
    else TipsControl.show(T.MARRIAGE21);
  }
  findMsgCall({ type, model }: Replies[typeof FING_MSG]): void {
    // Any other answer shows a tip and leaves the wall open for another try.
    if (type !== search.found) {
      TipsControl.show(type === search.notOnWall ? T.MARRIAGE13 : T.MARRIAGE14);
      return;
    }
    getInstance('ViewControl').removeSmallPanel();
    if (!model) return;
    // Takes the very object on the wall if there is one, since `includes` compares by identity. A
    // notice that the wall lacks is put first on it.
    const entry = this.getById(model.userId) ?? entryOf(model);
    if (!this.wallArr.includes(entry)) this.refreshWallArr(entry);
    this.openProposal(entry);
  }
  openProposal(entry: MarriageWallInfoModel): void {
    if (entry.userId === ownId()) TipsControl.show(T.MARRIAGE16);
    else getInstance('ViewControl').addSmallPanel(makeView('MarriagePanelUi', entry));
  }
}

import { MsgCMD } from '../../../core/events.ts';
import { journal } from '../../../core/journal.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Sound } from '../../../ui/Sound.ts';
import { changeHeld } from '../items/holdings.ts';
import { itemType } from '../items/itemType.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import type { PropGongXiUi } from './PropGongXiUi.ts';
import { reasonName } from './USEIngotMsg.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** Always -1. Nobody reads it. */
    GOOD_NUM_REFRESH: number | undefined;
  }
}

/** As the `showMode` of `add`: no pop-up shows what was gained. */
export const SILENT = -1;
/** `SILENT` while the daily assistant acts, which shows at its end all that it has gained. */
export const silentForAssistant = (): number | undefined =>
  getInstance('PublicGame2Fun').isMaidRun() ? SILENT : undefined;

/** Takes over what the server has given or taken, and shows the player what was gained. */
export class MaterilDataManager {
  /** Gained relics that have yet to be presented, one after the other. */
  artifactIdArr: number[] = [];
  /** What `ParseData` read last. */
  data: number[][] | undefined;
  /** The pop-up that shows what was gained, until the player closes it. */
  #shown: PropGongXiUi | undefined;

  /**
   * Adds an award to what the player has. `reason` is one of `USEIngotMsg`, `showMode` `SILENT` shows nothing.
   * `withSound`: false where the caller has celebrated already. `isGrouped` shows equal things as one.
   * `heroId`: a hero who comes back, shown with the level that he has.
   */
  static add(
    award: string | undefined,
    reason: number,
    showMode = 1,
    withSound = true,
    isGrouped = false,
    heroId = 0,
  ): void {
    if (!changeAll(award, 1, reason) || showMode === SILENT) return;
    const records = isGrouped ? PropParsingTools.PropParsing(award) : PropParsingTools.PropParsingNotGroup(award);
    for (const record of records) if (record.type === itemType.hero && record.id === heroId) record.heroReborn = 1;
    MaterilDataManager.show(records, withSound);
  }
  /** Shows things that the player has already. */
  static show(records: PropParsingTools[], withSound = true): void {
    const manager = getInstance('MaterilDataManager');
    manager.artifactIdArr.push(...records.filter(({ type }) => type === itemType.relic).map(({ id }) => id));
    if (withSound) Sound.playEffect(Sound.GET_AWARD);
    // Heroes whom the player already had come as shards, and are shown as such.
    for (const record of records) if (record.isWholeHero) record.odds = 0;
    manager.#show(records);
  }

  /** Takes a cost off what the player has. */
  static sub(cost: string | undefined, reason: number, _showMode = 1): void {
    changeAll(cost, -1, reason);
  }

  /** Reads lists of whole numbers; undefined if there is no text. */
  ParseData(text: unknown): number[][] | undefined {
    if (typeof text !== 'string' || !text) {
      console.warn('参数错误');
      return undefined;
    }
    this.data = text.split('#').map((element) => element.split(':').map((part) => Number.parseInt(part, 10)));
    return this.data;
  }

  /** Presents the next relic that was gained. */
  addArtifactPanel(): void {
    const id = this.artifactIdArr.shift();
    if (id) getInstance('ViewControl').addSmallPanel(makeView('ArtifactGongXi', id), -1, false, true);
  }

  /** An award that comes while the pop-up still shows the last one joins it there. */
  #show(records: PropParsingTools[]): void {
    if (!records.length) return;
    if (this.#shown && !this.#shown.destroyed) {
      this.#shown.addRecords(records);
      return;
    }
    this.#shown = makeView('PropGongXiUi', records);
    getInstance('ViewControl').addSmallPanel(this.#shown, -1, false, true);
  }
  /** The player has seen the award. */
  shownClosed(): void {
    this.#shown = undefined;
    Message.send(MsgCMD.GONGXI_CLOSE);
    this.addArtifactPanel();
  }
}
register('MaterilDataManager', MaterilDataManager);

/** False when there is nothing in the text. */
function changeAll(text: string | undefined, sign: 1 | -1, reason: number): boolean {
  const records = PropParsingTools.PropParsing(text);
  if (!records.length) return false;
  for (const { id, type, num } of records) changeHeld(id, type, sign * num);
  journal.note(`${sign > 0 ? '+' : '-'} ${text} ${reasonName(reason)}`);
  Message.send(MsgCMD.GOOD_NUM_REFRESH, -1);
  return true;
}

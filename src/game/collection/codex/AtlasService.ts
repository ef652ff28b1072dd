import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { warnOnce } from '../../../engine/report.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { serverDay } from '../../city/OpenService.ts';
import { isPlaceOpen } from '../../city/places.ts';
import { HeroConfig, type HeroRow } from '../../hero/HeroConfig.ts';
import { demonstrate } from '../codexFight.ts';
import { Browsing, ownedFirst } from './Browsing.ts';

type Entry = Readonly<Row<'handbookConfig'>>;

/** A hero's entry in the codex, which not every hero has. */
export const codexEntryOf = (heroId: number): Entry | undefined => Table.findArrByObj('handbookConfig', { heroId })[0];

/** The codex of heroes: whom the player has ever owned, and whose stories have paid their award. */
export class AtlasService {
  readonly REC = 30119;
  readonly browsing = new Browsing();

  #unlocked = new Set<number>();
  #claimed = new Set<number>();

  constructor() {
    // At midnight the codex may grow: some heroes and skins are listed only from a certain day of the server on.
    TimeUtil.pushZeroPointFunction(() => Message.send(MsgCMD.ATLAS_MSG), this);
  }

  /** The hero whom the screens show. */
  get heroId(): number {
    return this.browsing.chosen;
  }
  set heroId(heroId: number) {
    this.browsing.chosen = heroId;
  }

  getMsgCall({ handbook, heroHandbook }: Replies[1000306]): void {
    this.#unlocked = new Set(handbook);
    this.initInfo(heroHandbook);
    this.#changed(MsgCMD.ATLAS_MSG);
  }
  /** `claimed` is ids of entries, joined by ":"; an empty text changes nothing. */
  initInfo(claimed: string): void {
    if (!claimed) return;
    this.#claimed = new Set(idsIn(claimed).flatMap((id) => Table.get('handbookConfig', id)?.heroId ?? []));
  }
  newHeroAdd(heroId: number): void {
    if (this.isUnlock(heroId)) return;
    this.#unlocked.add(heroId);
    this.#changed(MsgCMD.ATLAS_MSG);
  }
  #changed(event: typeof MsgCMD.ATLAS_MSG | typeof MsgCMD.ATLAS_RSH): void {
    Message.send(event);
    getInstance('PanelControl').refreshRed();
    Message.send(MsgCMD.RUSH_HERO_RED);
  }

  // ---- questions

  isUnlock(heroId = this.heroId): boolean {
    return this.#unlocked.has(heroId);
  }
  isReceice(heroId: number): boolean {
    return this.#claimed.has(heroId);
  }
  /** Whether the award of a hero's story waits to be claimed. */
  getStoryRed(heroId = getInstance('HeroService').getSelectHeroId()): boolean {
    const isDue = this.isUnlock(heroId) && !this.isReceice(heroId);
    return isDue && codexEntryOf(heroId) !== undefined && isPlaceOpen('codex');
  }
  red(): boolean {
    return [...this.#unlocked].some((heroId) => this.getStoryRed(heroId));
  }

  /** The listed heroes of a class (0: of all) and a quality, the unlocked ones first. */
  getHeroByClasses(classes: number, quality: number): HeroRow[] {
    const heroes = Table.getAll('handbookConfig')
      .filter((entry) => this.#isListed(entry))
      .flatMap(({ heroId }) => HeroConfig.getByHeroId(heroId) ?? [])
      .filter((hero) => hero.quality === quality && (classes === 0 || hero.classes === classes));
    return ownedFirst(heroes, ({ id }) => this.isUnlock(id));
  }
  #isListed({ heroId, needDay, isHave }: Entry): boolean {
    return this.isUnlock(heroId) || (needDay > 0 ? serverDay() >= needDay : isHave !== 0);
  }

  // ---- actions

  receive(heroId = this.heroId): void {
    const entry = codexEntryOf(heroId);
    if (!this.isUnlock(heroId)) TipsControl.show(T.HEROUNLOCK);
    else if (entry) SocketControl.send(this.REC, { awardId: entry.id }, this.receiveCall, this);
    else warnOnce(`Hero ${heroId} has no story`);
  }
  receiveCall({ award, heroHandbook }: Replies[30119]): void {
    this.initInfo(heroHandbook);
    MaterilDataManager.add(award, USEIngotMsg.ATLAS_ADD);
    this.#changed(MsgCMD.ATLAS_RSH);
  }

  /** Leaves the codex for a hero's demonstration. */
  fight(heroId = this.heroId): void {
    const entry = codexEntryOf(heroId);
    if (!entry) {
      warnOnce(`Hero ${heroId} has no demonstration`);
      return;
    }
    demonstrate(entry.npcLeft, entry.npcRight, FightCMD.ATLAS);
  }
}
register('AtlasService', AtlasService);

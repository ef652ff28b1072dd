import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents } from '../../../core/texts.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { openView, ViewCMD } from '../../../ui/viewIds.ts';
import type { LineupMode } from '../mode.ts';
import { isStored, type LineupRecord, lineupString, SUPPORT_SLOT } from '../record.ts';
import { TIP } from '../tips.ts';
import { byPower, type Candidates, deploy, firstOf, requiredFirst } from './oneKey.ts';
import {
  allHeroes,
  gridHeroes,
  isSameHero,
  isSameTeam,
  type LineupHero,
  move,
  nextSlot,
  readTeam,
  remove,
  reseat,
  slotOf,
  sumOfPower,
  TEAM_SIZE,
  type Team,
} from './team.ts';

/** Milliseconds from one one-key deploy to the next. */
const ONE_KEY_PAUSE = 500;

export type FilterKind = 'race' | 'class';

/**
 * The draft of a mode's line-up while a board shows it. The board, its cells and its pop-ups work on it and hear of
 * every change on the bus. The mode's records stay as they are until it is saved.
 */
export class LineupEditor<H extends LineupHero = LineupHero> {
  readonly mode: LineupMode<H>;
  pool: readonly H[];
  readonly teams: readonly Team<H>[];

  /** The records from which the draft began, or those of its last save. */
  #origin: string;
  #teamIndex = 0;
  #switchTime = Number.NEGATIVE_INFINITY;
  #isSaving = false;
  #isClosed = false;

  /** Goes on with the draft that the player has `left`, unless other teams were saved since. */
  constructor(mode: LineupMode<H>, left?: LineupEditor<H>) {
    this.mode = mode;
    this.pool = mode.pool();
    const records = this.#records();
    this.teams = this.#read(records);
    this.#origin = placesIn(records);
    // Some contests have another number of teams on another day.
    const isSameSet = left?.teams.length === this.teams.length;
    if (isSameSet && left.#origin === this.#origin)
      for (const [i, team] of this.teams.entries()) this.#restore(team, left.teams[i]!);
    this.#teamIndex = isSameSet ? left.teamIndex : (mode.firstTeam?.() ?? 0);
  }

  // ---- reading

  get key(): LineupMode['key'] {
    return this.mode.key;
  }
  /** From 0. */
  get teamIndex(): number {
    return this.#teamIndex;
  }
  get team(): Team<H> {
    return this.teams[this.#teamIndex]!;
  }
  get isLastTeam(): boolean {
    return this.#teamIndex === this.teams.length - 1;
  }
  get isFull(): boolean {
    return nextSlot(this.team, this.hasSupport) === undefined;
  }
  get hasSupport(): boolean {
    return this.mode.hasSupport?.() ?? false;
  }
  get power(): number {
    return Math.max(0, this.mode.power?.(this.team) ?? sumOfPower(gridHeroes(this.team)));
  }

  /** The index of the team in which a hero stands. */
  teamOf(hero: H): number | undefined {
    const index = this.teams.findIndex((team) => slotOf(team, hero));
    return index < 0 ? undefined : index;
  }

  /** The heroes of a race or a class; 0 is all of them. */
  getHeroData(kind: FilterKind, value: number): H[] {
    const listed = this.mode.hidesOtherTeams ? this.#ownTeamFirst() : this.pool;
    return listed.filter((hero) => !value || (kind === 'race' ? hero.getRace() : hero.getClasses()) === value);
  }

  // ---- editing

  showTeam(index: number): void {
    this.#teamIndex = index;
    this.mode.talismans?.load?.(this.team);
    this.#loadMachine();
    Message.send(MsgCMD.HERO_DMBL_GETMSG);
  }

  /** A tap on a hero: he is placed or taken off. Taking him from another team asks first. */
  setBattleArr(hero: H): void {
    const team = this.teamOf(hero);
    if (team === undefined) this.#place(hero);
    else if (team === this.#teamIndex) this.#takeOff(hero);
    else this.#askToMove(hero, team);
  }

  exchangeData(from: number, to: number): void {
    move(this.team, from, to);
    Message.send(MsgCMD.HERO_UP_BATTLE);
  }

  /** Changes the formation of the draft. The server learns of it with the next save. */
  saveFormation(formationId: number): void {
    if (formationId === this.team.formationId) return;
    reseat(this.team, formationId);
    Message.send(MsgCMD.UPDATA_FORMATION_DATA);
  }

  /** The one-key deploy of the edited team. */
  handleAutoBattle(): void {
    const now = TimeUtil.now();
    if (now - this.#switchTime <= ONE_KEY_PAUSE) {
      TipsControl.showById(TIP.tooFast);
      return;
    }
    this.#switchTime = now;
    deploy(this.team, this.#candidates());
    Message.send(MsgCMD.HERO_UP_BATTLE);
  }

  /** Called when there may be other heroes to choose from. */
  reloadPool(): void {
    this.pool = this.mode.pool();
  }
  /** Called when a machine was saved, maybe another team's. The edited team takes its own from the record. */
  reloadMachine(): void {
    this.team.machine = this.mode.records()[this.#teamIndex]?.dressAppliance ?? this.team.machine;
    this.#loadMachine();
  }
  /** If the lead character's service holds the talismans, they too are saved by a request of their own. */
  reloadTalismans(): void {
    const { talismans } = this.mode;
    if (!talismans?.load) return;
    this.team.talismans = this.mode.records()[this.#teamIndex]?.saveTalisman ?? this.team.talismans;
    talismans.load(this.team);
  }
  #loadMachine(): void {
    if (this.mode.machine)
      getInstance('ApplianceBattleService').changeDressAppliance({ dressAppliance: this.team.machine });
  }

  // ---- saving

  /** Whether the server has the teams as they are. A line-up that it doesn't have at all is a change. */
  get isUnchanged(): boolean {
    const records = this.mode.records();
    const saved = this.#read(records);
    return this.teams.every((team, i) => isStored(records[i]) && isSameTeam(team, saved[i]!));
  }

  /** The yellow button: on to the next team, and after the last one to saving and the mode's next step. */
  async confirm(): Promise<void> {
    if (this.#isSaving || !this.#hasHeroes(this.#teamIndex)) return;
    const spare = this.pool.filter((hero) => this.teamOf(hero) === undefined);
    if (this.mode.beforeNext) this.mode.beforeNext(this.team, this.#teamIndex, () => void this.#next(), spare);
    else await this.#next();
  }

  async #next(): Promise<void> {
    if (this.#isClosed) return;
    if (!this.isLastTeam) return this.showTeam(this.#teamIndex + 1);
    if (this.#isSaving || !this.teams.every((_, i) => this.#hasHeroes(i))) return;
    if (!(this.mode.maySave?.(this.teams) ?? true)) return;
    if (this.isUnchanged && !this.mode.savesUnchanged) return this.unchangedMsg();
    this.#isSaving = true;
    const isSaved = await this.mode.save(this.teams).finally(() => {
      this.#isSaving = false;
    });
    if (!isSaved) return;
    this.#origin = placesIn(this.#records());
    this.#tellSaved();
    this.#goOn();
  }

  /** Goes on with nothing to save. Before a fight, the player is reminded of an empty support slot. */
  unchangedMsg(): void {
    if (!this.mode.afterSave) this.#tellSaved();
    else if (!this.hasSupport || this.team.slots.has(SUPPORT_SLOT)) this.#goOn();
    else openView(ViewCMD.HEROSUPPORTTIPPANEL, { FunCall: this.#goOn, thisObj: this, isTip: true, type: 1 });
  }

  /** A save that is still under way is stored, but starts no fight. */
  close(): void {
    this.#isClosed = true;
    this.mode.closed?.();
  }

  // ---- steps

  /** The records from which a board starts. */
  #records(): LineupRecord[] {
    const { mode } = this;
    const saved = mode.records();
    return sizesOf(mode).map((_, i) => {
      const record = saved[i];
      return isStored(record) ? record : withFallback(record, mode.fallback?.());
    });
  }
  /** Talismans and machine are saved apart, so those of the record stay. A hero who has gone leaves his slot free. */
  #restore(team: Team<H>, { formationId, slots, isFromFront = false }: Team<H>): void {
    // The guide may let the player choose among fewer heroes than stand there.
    const heroes = [...this.pool, ...allHeroes(team)];
    Object.assign(team, { formationId, isFromFront });
    team.slots.clear();
    for (const [slot, placed] of slots) {
      const hero = heroes.find((it) => isSameHero(it, placed));
      if (hero) team.slots.set(slot, hero);
    }
  }

  /** A hero whom two records name stays out of the later team. */
  #read(records: readonly (LineupRecord | undefined)[]): Team<H>[] {
    const { mode, pool } = this;
    const teams: Team<H>[] = [];
    for (const [index, size] of sizesOf(mode).entries()) {
      const find = (heroId: number, slot: number) => {
        const hero = mode.heroAt ? mode.heroAt(heroId, slot, index) : pool.findLast((it) => it.heroId === heroId);
        return hero && teams.some((team) => slotOf(team, hero)) ? undefined : hero;
      };
      teams.push(readTeam(records[index], find, size));
    }
    return teams;
  }

  #otherTeams(): Team<H>[] {
    return this.teams.filter((team) => team !== this.team);
  }
  #available(): H[] {
    return this.pool.filter((hero) => !this.#otherTeams().some((team) => slotOf(team, hero)));
  }
  #ownTeamFirst(): H[] {
    const rank = (hero: H) => (slotOf(this.team, hero) ? 0 : 1);
    return this.#available().sort((a, b) => rank(a) - rank(b));
  }

  #candidates(): Candidates<H> {
    const { mode, team, hasSupport } = this;
    const heroes = this.#available();
    if (mode.candidates) return mode.candidates(heroes, hasSupport, team.size);
    if (mode.required) return requiredFirst(heroes, mode.required(), team.size);
    return firstOf(byPower(heroes), hasSupport, team.size);
  }

  #place(hero: H): void {
    const copy = copyIn(this.team, hero);
    if (copy && !this.mode.replacesSecondCopy) {
      TipsControl.show(TxtContents.LIANYUTRIAL28);
      return;
    }
    if (copy) remove(this.team, copy);
    const slot = nextSlot(this.team, this.hasSupport);
    if (!slot) {
      TipsControl.showById(TIP.teamIsFull);
      return;
    }
    for (const team of this.#otherTeams()) remove(team, hero);
    this.team.slots.set(slot, hero);
    Message.send(MsgCMD.HERO_UP_BATTLE);
  }
  #takeOff(hero: H): void {
    if (this.mode.required?.().includes(hero.heroId)) {
      TipsControl.show(TxtContents.HEROMEMORY_1);
      return;
    }
    remove(this.team, hero);
    Message.send(MsgCMD.HERO_LOWER_ARRAY);
  }
  #askToMove(hero: H, from: number): void {
    const { SHANGZHELAB1, SHANGZHELAB2, DUI } = TxtContents;
    const text = `${SHANGZHELAB1}${from + 1}${DUI}${SHANGZHELAB2}${this.#teamIndex + 1}${DUI}？`;
    const question = makeView('TowerMopUpTipUI', () => this.#place(hero), this, text);
    getInstance('ViewControl').addSmallPanel(question);
  }

  /** Tells the player when a team is empty, and of several which one. A support hero alone cannot fight. */
  #hasHeroes(index: number): boolean {
    if (gridHeroes(this.teams[index]!).length) return true;
    if (this.teams.length === 1) TipsControl.showById(TIP.nobodyPlaced);
    else TipsControl.show([TxtContents.DUIWUTIP1, TxtContents.DUIWUTIP2, TxtContents.DUIWUTIP3][index]);
    return false;
  }
  #tellSaved(): void {
    if (this.mode.savedTip) TipsControl.showById(this.mode.savedTip);
  }
  #goOn(): void {
    if (!this.#isClosed) this.mode.afterSave?.();
  }
}

const sizesOf = ({ teamSizes = [TEAM_SIZE] }: Pick<LineupMode, 'teamSizes'>): readonly number[] => teamSizes;

/** Who stands where, without what is saved apart from the heroes. */
const placesIn = (records: readonly LineupRecord[]): string =>
  records.map((record) => `${record.formationId}/${lineupString(record)}`).join();

/** Talismans and machine are saved apart from the heroes, so a line-up that was never saved may have its own. */
const withFallback = (record: LineupRecord | undefined, fallback: LineupRecord | undefined): LineupRecord => ({
  ...record,
  formationId: fallback?.formationId ?? 0,
  formationMsg: fallback?.formationMsg ?? '',
  heroSupportId: fallback?.heroSupportId ?? 0,
});

/** The hero in the team who has the same id, but another owner: one of the two is borrowed. */
const copyIn = <H extends LineupHero>(team: Team<H>, hero: H): H | undefined =>
  allHeroes(team).find((it) => it.heroId === hero.heroId && !isSameHero(it, hero));

import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { checkCost } from '../../common/cost.ts';
import { ask } from '../../common/Question.ts';
import { Told } from '../../common/Told.ts';
import {
  actionsOf,
  type Offering,
  type Page,
  pageOf,
  type ShrineAction,
  type ShrineTab,
  shrineAction,
  shrineTab,
} from './pages.ts';

const TIP = { tooFew: 68, noHeroChosen: 134, choiceFull: 139 } as const;
/** The qualities from which on the player is asked before a thing or a hero is chosen. */
const VALUABLE = { item: 3, hero: 4 } as const;

/** The shrine, where players undo growth. Keeps the open page and the choice; other services make the requests. */
export class ShrineService {
  readonly REBIRTHNUM = 30120;

  type: ShrineTab = shrineTab.heroes;
  selectId: ShrineAction = shrineAction.rebirth;
  /** The hero or thing that is chosen for rebirth; 0: none. */
  beRebornId = 0;
  /** What is chosen on a page that takes several things, in the order of the player's taps. */
  decomposeId: number[] = [];
  /** How many free rebirths of heroes are left today. */
  rebirthNum = 0;
  readonly told = new Told(() => this.rebirthNumMsg());

  constructor() {
    TimeUtil.pushZeroPointFunction(() => this.told.isKnown && this.rebirthNumMsg(), this);
  }

  // ---- free rebirths

  /** The level up to which heroes can be reborn for free. */
  get rebirthLv(): number {
    return ParseData1(textSetting('hero_reset_num'), ':')[0] ?? 0;
  }
  get rebirthMax(): number {
    return ParseData1(textSetting('hero_reset_num'), ':')[1] ?? 0;
  }
  rebirthNumMsg(): void {
    SocketControl.fetch(this.REBIRTHNUM, this.rebirthNumMsgCall, this);
  }
  rebirthNumMsgCall({ rebirthNum: used }: Replies[30120]): void {
    this.told.renew();
    this.rebirthNum = Math.max(0, this.rebirthMax - used);
    Message.send(MsgCMD.SHRINE_SELECT);
  }
  heroIsFree(): boolean {
    const hero = getInstance('HeroService').getHeroDataById1(this.beRebornId);
    if (this.type !== shrineTab.heroes || !hero?.getIsRemove() || hero.getRebornXian()) return false;
    return this.rebirthNum > 0 && hero.getLv() <= this.rebirthLv;
  }

  // ---- the open page

  /** Opens the first page of a tab. The choice is dropped, because the same id is another thing on another tab. */
  setType(tab: ShrineTab): void {
    if (tab !== this.type) this.beRebornId = 0;
    this.type = tab;
    this.setSelectId(actionsOf(tab)[0] ?? shrineAction.rebirth);
  }
  setSelectId(action: ShrineAction): void {
    this.selectId = action;
    this.decomposeId = [];
  }
  get #page(): Page | undefined {
    return pageOf(this.type, this.selectId);
  }
  get isRebirth(): boolean {
    return this.selectId === shrineAction.rebirth;
  }
  getTitle(): string {
    return this.#page ? T[this.#page.title] : '';
  }
  getArr(): Offering[] {
    return this.#page?.list() ?? [];
  }
  /** The cost of the page's action; "" if it is free. */
  getPropStr(): string {
    const price = this.#page?.price;
    return price && !this.heroIsFree() ? textSetting(price) : '';
  }

  // ---- the choice

  get all_select_max(): number {
    return getInstance('GameConfigControl').getValToNum('all_select_max');
  }
  get chosen(): number[] {
    return this.isRebirth ? [this.beRebornId].filter(Boolean) : [...this.decomposeId];
  }
  get #isFull(): boolean {
    return this.decomposeId.length >= this.all_select_max;
  }
  setBeRebornId(id: number): void {
    this.beRebornId = id;
  }
  /** Takes things out of the choice that the page no longer lists. Called before the page redraws. */
  dropUnlisted(): void {
    if (!this.chosen.length) return;
    const listed = new Set(this.getArr().map(({ id }) => id));
    this.decomposeId = this.decomposeId.filter((id) => listed.has(id));
    if (this.isRebirth && !listed.has(this.beRebornId)) this.beRebornId = 0;
  }
  cancelChoice(): void {
    this.decomposeId = [];
    this.#choiceChanged();
  }

  /** Chooses a thing, or takes it out of the choice. */
  toggle({ id, quality }: Offering): void {
    if (this.isRebirth) this.setBeRebornId(this.beRebornId === id ? 0 : id);
    else if (this.decomposeId.includes(id)) this.decomposeId = this.decomposeId.filter((it) => it !== id);
    else if (this.type !== shrineTab.conversion) this.#add(id, quality >= VALUABLE.item ? `${T.SHRINE4}？` : '');
    else if (this.#mayConvert(id)) {
      this.#add(id, quality >= VALUABLE.hero ? fillIn(T.SHRINE_RARE_HERO, [T.SHRINE_QUALITIES[quality] ?? '']) : '');
    }
    this.#choiceChanged();
  }
  #mayConvert(heroId: number): boolean {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    if (!hero) return false;
    return (
      getInstance('HeroService').getHeroTransform(hero, true) &&
      getInstance('FightDmblService').getHeroTransform(hero, true)
    );
  }
  #add(id: number, question: string): void {
    const yes = () => {
      if (this.#isFull) TipsControl.showById(TIP.choiceFull);
      else this.decomposeId.push(id);
    };
    if (question) ask({ text: question, yes, closed: () => this.#choiceChanged() });
    else yes();
  }

  /** Chooses as many things as are allowed. Before the first valuable one, it asks whether to choose those, too. */
  speedSeclect(): void {
    const things = this.getArr();
    const isPlain = ({ quality }: Offering) => quality < VALUABLE.item;
    const firstValuable = things.findIndex((it) => !isPlain(it) && !this.decomposeId.includes(it.id));
    this.#addAll(firstValuable < 0 ? things : things.slice(0, firstValuable));
    if (firstValuable < 0 || this.#isFull) return;
    ask({
      text: `${T.SHRINE4}？`,
      yes: () => this.#addAll(things),
      closed: () => this.#addAll(things.filter(isPlain)),
    });
  }
  #addAll(things: readonly Offering[]): void {
    for (const { id } of things) if (!this.#isFull && !this.decomposeId.includes(id)) this.decomposeId.push(id);
    this.#choiceChanged();
  }
  #choiceChanged(): void {
    Message.send(MsgCMD.SHRINE_SELECT);
    refreshGuide();
  }

  // ---- the action

  getAwardStr(): string {
    return this.chosen.length ? (this.#page?.returns(this.chosen) ?? '') : '';
  }
  btnTouch(): void {
    if (!this.isRebirth || this.beRebornId) {
      if (checkCost(this.getPropStr(), { tip: TIP.tooFew })) this.#page?.act(this.chosen);
    } else if (this.type === shrineTab.heroes) TipsControl.showById(TIP.noHeroChosen);
    else TipsControl.show(T.SHRINE_NONE_CHOSEN);
  }
}
register('ShrineService', ShrineService);

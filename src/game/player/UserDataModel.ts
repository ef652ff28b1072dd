import { getStorage } from '../../core/edition.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { timer } from '../../engine/timer.ts';
import { handOutLogin } from '../../login/loginPushes.ts';
import type { Replies, UserModel } from '../../schema/types.ts';
import { itemType } from '../bag/items/itemType.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';
import { propCategory } from '../bag/items/propCategory.ts';
import { levelRisen } from './levelRisen.ts';
import { UserCurrencyInfo } from './UserCurrencyInfo.ts';
import type { LevelRow } from './UserLvConfig.ts';

const INGOT = 1;
const MALE = 1;
/** Ms that the pushes of a login get to reach their services, before the red dots are counted. */
const LOGIN_PUSHES = 3000;
const DEFAULT_FRAME = 'image/frame/frameimage4.png';

/** The fields of the player's record on the server; they are there once the player has signed in. */
const ServerRecord = class {} as new () => UserModel;

/** The player's own account, as the server last told it. */
export class UserDataModel extends ServerRecord {
  user_id = 0;
  vip = 0;
  /** 1 for an account that was just created. */
  isNew = 0;
  currencyInfo: UserCurrencyInfo[] = [];
  lvConfig = new Map<number, LevelRow>();
  #maxLv = 0;

  initData(record: UserModel, login: Replies[10002]): void {
    this.isNew = login.isNew;
    this.initConfig();
    Object.assign(this, record);
    this.user_id = Number(login.userId);
    this.vip = record.vipLv;
    this.association = record.association || 0;
    this.currencyInfo = login.currency.map(({ id, num }) => new UserCurrencyInfo(num, id));
    handOutLogin(record, login);
    const speed = getStorage(`fightSpeed${this.user_id}`);
    if (Number(speed) > 0) getInstance('FightControl').speed = Number(speed);
    timer.once(LOGIN_PUSHES, this, this.setInfo);
  }
  /** Refreshes the red dots, once the pushes of the login have told all that the player owns. */
  setInfo(): void {
    Message.send(MsgCMD.PACK_RED);
    getInstance('PanelControl').refreshRed();
  }

  // ---- level

  initConfig(): void {
    this.lvConfig = new Map(Table.getAll('expConfig').map((row) => [row.lv, row]));
    this.#maxLv = Math.max(0, ...this.lvConfig.keys());
  }
  /** The row of the player's level, or of one that is so many levels higher. */
  getLvConfig(offset = 0): LevelRow | undefined {
    return this.lvConfig.get(this.userLv + offset);
  }
  getMaxLv(): number {
    return this.#maxLv;
  }
  /** Adds experience. It isn't used up by a new level: each level has a sum at which it is reached. */
  addExp(amount: number): void {
    const before = this.userLv;
    this.userExp = Math.max(0, this.userExp + amount);
    while (this.userExp >= (this.getLvConfig(1)?.exp ?? Number.POSITIVE_INFINITY)) this.userLv++;
    if (this.userLv > before) levelRisen(before, this.userLv);
  }

  // ---- currencies

  /** A currency that the player never had is entered with nothing. */
  getCurrencyById(id: number, _type?: number): UserCurrencyInfo {
    const known = this.currencyInfo.find((it) => it.currencyId === id);
    if (known) return known;
    const fresh = new UserCurrencyInfo(0, id);
    this.currencyInfo.push(fresh);
    return fresh;
  }
  getCurrencyNum(id: number): number {
    return this.getCurrencyById(id).currency_num;
  }
  /** Whether the player has so many ingots. */
  isCost(amount: number): boolean {
    return this.getCurrencyNum(INGOT) >= amount;
  }
  /** The prop that pays for what else costs money. */
  getTokenProp(): PropParsingTools | undefined {
    const voucher = getInstance('PropsConfig').getByTypeData(propCategory.voucher);
    return voucher && new PropParsingTools(`${voucher.prop_id}:${itemType.prop}:1`);
  }

  // ---- looks

  /** The frame around a head: a picture or a moving one. */
  getMyHeadBorderIcon(id = this.dressHeadFrame): { source: string; isImg: boolean } {
    const source = Table.get('frameConfig', id > 0 ? id : 1)?.icon ?? DEFAULT_FRAME;
    return { source, isImg: source.endsWith('png') };
  }
  getMyHead(): string {
    const fashion = getInstance('LeadActorService').getFashionConfig();
    const head = this.sexId === MALE ? fashion?.manCircleIcon : fashion?.girlCircleIcon;
    return head || 'image/HeroHead/man_herocircle_1.png';
  }
  /** The standing figure. */
  getMyAction(): string {
    const fashion = getInstance('LeadActorService').getFashionConfig();
    const figure = this.sexId === MALE ? fashion?.manAction : fashion?.girlAction;
    return figure || 'image/HeroAction/manAction_1.sk';
  }
  getMyAtk(): string {
    const name = this.#bySex(getInstance('LeadActorService').getFashionConfig()?.imageAtk, 'man_atk_1');
    return `image/SkillEffect/${name ?? 'man_atk_1'}.json`;
  }
  getMySkill(): string {
    const name = this.#bySex(getInstance('LeadActorService').getFashionConfig()?.imageSkill, 'man_skill_1');
    return name === undefined ? '' : `image/SkillEffect/${name}.sk`;
  }
  /** Picks one of two names by the player's sex. Fashions name the man's first, then the woman's. */
  #bySex(names: string | undefined, otherwise: string): string | undefined {
    if (!names) return otherwise;
    const [man, woman] = names.split('#');
    return this.sexId === MALE ? man : this.sexId === 0 ? woman : undefined;
  }
}
register('UserDataModel', UserDataModel);

import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { DeployInfo, Requests, UserModel } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { OwnLead } from '../../battle/leads.ts';
import { ATTACK_KEYS_FROM } from '../../common/HeroDmblCMD.ts';
import { leadKeys, leadShares, sumOf } from '../bonuses.ts';
import { type FashionRow, FIRST_FASHION, looksOf } from '../LeadFashionConfig.ts';
import { refreshLeadRed } from '../refresh.ts';
import { TIP } from '../tips.ts';
import { type AttributeColumns, columnsOf } from './columns.ts';
import { editSet, isUnlocked, ownSlots, setToSave } from './ownSet.ts';
import { lineupKind, type TalismanSave, talismanSaveOf } from './saves.ts';
import { type Slot, skillsIn, talismansIn } from './talismanSet.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    TALISMAN_UP: number;
  }
}

type LeadRecord = Partial<Pick<UserModel, 'dressFashion' | 'dressTalisman' | 'dressMount'>>;

const DEFAULT_HEAD = 'image/HeroHead/man_herocircle_1.png';
/** The number that names the lead character in `initPower`. */
const LEAD_POWER = 3;

/** The player's own figure: what it wears, its attributes, and the talisman skills that it takes into battle. */
export class LeadActorService {
  readonly SAVE_SKILL = 30208;
  readonly ATTACKSAVEMSG = 30606;

  fashionId = FIRST_FASHION;
  mount_Id = 0;
  title_id = 0;

  /** The talisman set on the screen, with the player's unsaved changes. */
  dressSkill = '';
  /** The same set without unsaved changes. */
  skillBack = '';
  /** The talisman set of the main line-up. */
  costSync = '';
  /** The kind of line-up whose set was loaded last. */
  type = 0;

  hp = 0;
  atk = 0;
  def = 0;
  sp = 0;
  talismanDamage = 0;
  talismanMitigation = 0;
  talismanCritiDamage = 0;
  talismanCrit = 0;
  talismanIcrit = 0;
  talismanEffectHit = 0;
  power = 0;

  // ---- the lead's record

  /** Takes up the main line-up's talisman set again. */
  getMsg(): void {
    this.msgCall({ dressTalisman: this.costSync });
  }
  getMsgCall(record: LeadRecord): void {
    this.msgCall(record);
  }
  msgCall({ dressFashion, dressTalisman, dressMount }: LeadRecord, isInit = false): void {
    if (dressFashion) this.fashionId = dressFashion;
    if (dressTalisman !== undefined) this.handleTalisData(dressTalisman, lineupKind.main);
    if (dressMount) this.mount_Id = dressMount;
    if (isInit) getInstance('PowerUtil').initPower(LEAD_POWER);
    Message.send(MsgCMD.LEAD_GETMSG_SUCCESS);
    refreshLeadRed();
  }

  getFashionId(): number {
    return this.fashionId;
  }
  getFashionConfig(): FashionRow | null {
    return getInstance('LeadFashionConfig').getMsgById(this.fashionId);
  }
  /** The head of any player. */
  getHeadImage(fashionId: number, sexId: number): string {
    const row = getInstance('LeadFashionConfig').getMsgById(fashionId);
    return (row && looksOf(row, sexId).head) || DEFAULT_HEAD;
  }

  // ---- talisman sets

  /** Takes up the saved set of a kind of line-up. */
  handleTalisData(set: string, kind: number): void {
    this.type = kind;
    this.dressSkill = set;
    this.skillBack = set;
    if (kind === lineupKind.main) this.costSync = set;
  }
  /** Drops unsaved changes. Called before a line-up shows its talismans. */
  openSyncData(kind: number): void {
    if (kind === lineupKind.main) this.skillBack = this.costSync;
    this.dressSkill = this.skillBack;
  }
  /** Called when the pop-up in which talismans are chosen has closed. */
  synchroSkill(): void {
    if (Object.values<number>(lineupKind).includes(this.type)) this.openSyncData(this.type);
    Message.send(MsgCMD.RUSH_TALIS_LOOK);
  }

  getCostSync(): string {
    return this.costSync;
  }
  /** The talisman set for line-ups without one of their own: always the main line-up's, whatever the name says. */
  getSkillBack(): string {
    return this.costSync;
  }
  getDressSkillData(): Slot[] {
    return ownSlots(this.dressSkill);
  }
  getIsBattleById(talisId: number): boolean {
    return talismansIn(this.dressSkill).includes(talisId);
  }
  /** The talismans of the main set. */
  getDressTalisman(): number[] {
    return talismansIn(this.costSync);
  }

  /** Puts a talisman on, or with `isLower` takes it off. The change isn't saved yet. */
  temporaryBattle(talisId: number, skillId: number, isLower = false): void {
    this.dressSkill = editSet(this.dressSkill, talisId, skillId, isLower);
  }
  handleSaveSkill(): string {
    return setToSave(this.dressSkill);
  }

  /** Saves the edited set for a kind of line-up. */
  saveSkill(kind: number): void {
    const save = talismanSaveOf(kind);
    if (save) this.#saveForMode(kind, save);
    else if (kind >= ATTACK_KEYS_FROM) this.attackSaveSkill(kind);
    else if (kind !== lineupKind.main) throw new Error(`Line-up kind ${kind} needs its offerTalismanSave`);
    else SocketControl.send(this.SAVE_SKILL, { saveTalisman: this.handleSaveSkill() }, this.saveSkillCall, this);
  }
  saveSkillCall(_reply: object, { saveTalisman }: Requests[30208]): void {
    this.msgCall({ dressTalisman: saveTalisman });
    TipsControl.showById(TIP.talismansSaved);
    Message.send(MsgCMD.TALISMAN_UP, 1);
    Message.send(MsgCMD.RUSH_TALIS_LOOK);
    getInstance('PowerUtil').refreshPower();
  }
  attackSaveSkill(type: number): void {
    if (this.dressSkill === this.skillBack && type === this.type) {
      TipsControl.showById(TIP.talismansSaved);
      return;
    }
    this.#saveForMode(type, {
      command: this.ATTACKSAVEMSG,
      fields: () => ({ type }),
      saved: (record) => getInstance('FightDmblService').setDeployInfo(type, record),
    });
  }
  #saveForMode(kind: number, { command, fields, emptySet = '', saved }: TalismanSave): void {
    const answered = ({ deployModel }: { deployModel?: DeployInfo }) => {
      if (!deployModel) {
        console.log(`S${command} has no line-up`);
        return;
      }
      this.handleTalisData(deployModel.saveTalisman, kind);
      TipsControl.showById(TIP.talismansSaved);
      saved?.(deployModel);
      Message.send(MsgCMD.RUSH_TALIS_LOOK);
    };
    const saveTalisman = this.handleSaveSkill() || emptySet;
    SocketControl.send(command, { ...fields?.(), saveTalisman }, answered, this);
  }

  /** Whether an open slot of the main set is empty, and the player has a talisman for it. */
  getRedPoint(): boolean {
    if (!ownSlots(this.costSync).some(({ talisId, unlock }) => !talisId && isUnlocked(unlock))) return false;
    const worn = this.getDressTalisman();
    return getInstance('TalismanService').talismanArr.some(({ talisman_id }) => !worn.includes(talisman_id));
  }

  // ---- attributes

  refreshPower(): void {
    const { atkPercent, ...sum } = sumOf([...leadKeys, 'atkPercent'], leadShares());
    Object.assign(this, sum);
    this.atk *= 1 + atkPercent / 100;
    this.power = getInstance('PowerUtil').getLeadPower(this);
  }
  getPower(): number {
    return this.power;
  }
  getAttData(): AttributeColumns {
    return columnsOf(this);
  }
  /** The lead character as he goes into a fight of this type. */
  getFightLead(fightType: number): OwnLead {
    this.refreshPower();
    const { user_id: userId, petName: name, sexId } = getInstance('UserDataModel');
    const {
      mountId: mount = 0,
      mountHxStage = 0,
      mountSkill = null,
    } = getInstance('MountService').getMountRideId() ?? {};
    const mountSkinId = mount && getInstance('MountSkinService').getNowWear();
    const { sp, talismanDamage, talismanMitigation, talismanCritiDamage, talismanEffectHit } = this;
    const { talismanCrit, talismanIcrit } = this;
    const { atk } = fightType === FightCMD.GUILD_BATTLE ? this.getGuildBattleBuff() : this;
    return {
      card: { userId, name, sexId, fashion: this.fashionId, mount, mountHxStage, mountSkinId },
      atk,
      sp,
      talismanDamage,
      talismanMitigation,
      talismanCrit,
      talismanIcrit,
      talismanCritiDamage,
      talismanEffectHit,
      mountSkill,
      talismanSkills: skillsIn(setToSave(getInstance('FightDmblService').getSkillBack(fightType))),
    };
  }
  getGuildBattleBuff(): Record<'hp' | 'atk' | 'def', number> {
    const buff = getInstance('GuildBattleService').getBuffAdd();
    const raised = (value: number) => value + value * buff;
    return { hp: raised(this.hp), atk: raised(this.atk), def: raised(this.def) };
  }
}
register('LeadActorService', LeadActorService);

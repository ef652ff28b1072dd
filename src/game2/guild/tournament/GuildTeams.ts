import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { Told } from '../../../game/common/Told.ts';
import type { TeamFields } from '../../../game/lineup/draft/team.ts';
import { lineupString, MAIN_TALISMANS } from '../../../game/lineup/record.ts';
import { keepRecord, sendSave } from '../../../game/lineup/sendSave.ts';
import type { DeployInfo, Replies, Requests, YanWuSchoolTeamInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const ZHENRONGMSG = 33804;
const SAVE_MSG = 33805;
const TIAOZHENG = 33806;
const SAVE_FABAO = 33814;

/** What a `TIAOZHENG` request changes, in its field `type`. */
const adjust = { swap: 1, conceal: 2 } as const;
const MOST_HIDDEN = 3;

/** The teams with which the player's guild fights its matches, one of each member, and his own line-up. */
export class GuildTeams {
  /** Whether the teams were told. A player who has saved no line-up has none even then. */
  readonly told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    teamList: [] as readonly YanWuSchoolTeamInfo[],
    deployModel: undefined as DeployInfo | undefined,
  }));

  /** The teams in the order in which they fight. */
  get list(): readonly YanWuSchoolTeamInfo[] {
    return this.#state.teamList.toSorted((one, other) => one.number - other.number);
  }
  getMsg(): void {
    SocketControl.fetch(ZHENRONGMSG, this.getMsgCall, this);
  }
  getMsgCall({ teamList, deployModel }: Replies[typeof ZHENRONGMSG]): void {
    this.told.renew();
    this.#state.teamList = teamList;
    this.#keep(deployModel);
    Message.send(MsgCMD.GUILDYANWU_ZRMSG);
  }

  // ---- the order of the teams

  swap(adjust1: number, adjust2: number): void {
    this.#adjust({ type: adjust.swap, adjust1, adjust2, conceal: 0 });
  }
  /** Keeps a team out of the fights, or lets it fight again. */
  conceal(number: number): void {
    const hidden = this.#state.teamList.filter((team) => team.state !== 0);
    const isHidden = hidden.some((team) => team.number === number);
    if (!isHidden && hidden.length >= MOST_HIDDEN) TipsControl.show(T.GUILDYANWU24);
    else this.#adjust({ type: adjust.conceal, adjust1: 0, adjust2: 0, conceal: number });
  }
  #adjust(change: Requests[typeof TIAOZHENG]): void {
    SocketControl.send(TIAOZHENG, change, this.changeDuiWuCall, this);
  }
  changeDuiWuCall(_: object, { type, adjust1, adjust2, conceal }: Requests[typeof TIAOZHENG]): void {
    const isSwap = type === adjust.swap;
    const swapped: Readonly<Record<number, number>> = isSwap ? { [adjust1]: adjust2, [adjust2]: adjust1 } : {};
    this.#state.teamList = this.#state.teamList.map((team) => ({
      ...team,
      number: swapped[team.number] ?? team.number,
      state: !isSwap && team.number === conceal ? Number(team.state === 0) : team.state,
    }));
    TipsControl.show(isSwap ? T.TIAOZHENGCHENGGONG : T.SHEZHICHENGGONG);
    Message.send(isSwap ? MsgCMD.GUILDYANWU_ZRMSG : MsgCMD.GUILDYANWU_SET);
  }

  // ---- the player's line-up

  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  /** Keeps the player's line-up, and marks its heroes as defenders, so that they can't be turned into shards. */
  #keep(record: DeployInfo | undefined): void {
    const saveTalisman = record?.saveTalisman === MAIN_TALISMANS ? '' : (record?.saveTalisman ?? '');
    this.#state.deployModel = record && { ...record, saveTalisman };
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.MENGPAIYANWU, record ? lineupString(record) : '');
  }
  /** Saves the heroes. The talismans in the reply have to be saved with a request of their own. */
  async save(team: TeamFields): Promise<boolean> {
    const isSaved = await sendSave(
      SAVE_MSG,
      team,
      keepRecord((record) => this.#keep(record)),
    );
    if (isSaved) await this.saveSkill(this.deployModel?.saveTalisman ?? '');
    return isSaved;
  }
  /** Saves the talismans. Of the line-up in the reply, only the talismans are taken, also if there are none. */
  saveSkill(saveTalisman: string): Promise<boolean> {
    return sendSave(
      SAVE_FABAO,
      { saveTalisman },
      keepRecord((saved) => this.#keep({ ...(this.deployModel ?? saved), saveTalisman: saved.saveTalisman })),
    );
  }
  storeMachine({ dressAppliance }: DeployInfo): void {
    if (this.deployModel) this.#state.deployModel = { ...this.deployModel, dressAppliance };
  }
}

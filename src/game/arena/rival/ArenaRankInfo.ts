/*
 * Turns a server row into the values that a ranking shows, and decides once, in the constructor,
 * whether the row is the player's own. Apart from the likes the fields are readonly, so a later
 * change of clothes or mount shows only in a newly built row.
 */
import { getInstance } from '../../../core/registry.ts';
import type { RankArenaInfo } from '../../../schema/types.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { shownPower } from '../../common/shownPower.ts';
import { FIRST_FASHION } from '../../lead/LeadFashionConfig.ts';

/** A row of an arena ranking. The player's own row shows his present power and mount, not those that the server has. */
export class ArenaRankInfo {
  readonly userId: number;
  readonly niceName: string;
  readonly serverId: number;
  readonly rank: number;
  /** Points. */
  readonly rankNum: number;
  readonly fightNum: number;
  /** Likes received. */
  beLike: number;
  readonly sexId: number;
  readonly fashion: number;
  readonly frameId: number;
  readonly title: number;
  readonly mount: number;
  readonly mountHxStage: number;
  readonly mountSkinId: number;

  constructor(row: RankArenaInfo) {
    const isOwn = row.userId === getInstance('UserDataModel').user_id;
    // Undefined for other players, and then both mount fields below fall back to the row.
    const ridden = isOwn ? getInstance('MountService').getMountRideId() : undefined;
    this.userId = row.userId;
    this.niceName = row.niceName;
    this.serverId = row.serverId;
    this.rank = row.rank;
    this.rankNum = row.rankNum;
    this.fightNum = shownPower(row.userId, row.fightNum);
    this.beLike = row.beLike;
    this.sexId = row.sexId;
    // A row with fashion 0 gets the first fashion, so there is always something to draw for other
    // players.
    this.fashion = isOwn ? getInstance('UserDataModel').dressFashion : row.fashion || FIRST_FASHION;
    this.frameId = row.frameId;
    this.title = row.title;
    // Only null or undefined falls back to the row. A 0 in the player's own mount data is kept,
    // which `||` would not do.
    this.mount = ridden?.mountId ?? row.mount;
    this.mountHxStage = ridden?.mountHxStage ?? row.mountHxStage;
    this.mountSkinId = isOwn ? getInstance('MountSkinService').getNowWear() : row.mountSkinId;
  }

  /**
   * The server is added only on request; by default the bare name is returned.
   */
  getNameStr(isCrossServer = false): string {
    const { serverId, niceName: name } = this;
    return isCrossServer ? nameWithServer({ serverId, name }) : name;
  }
}

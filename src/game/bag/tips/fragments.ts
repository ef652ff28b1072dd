/*
 * Turns five kinds of fragment stack into one shape, so that a tip can show and use them without
 * knowing the kind. fragmentsOf picks the kind by its key, and a function for that kind reads id
 * and count, asks the matching service whether the whole thing is owned, and binds act to that
 * service. The results are snapshots: after a change in holdings or ownership, fragmentsOf has to
 * be called again.
 */
import { getInstance } from '../../../core/registry.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { MountDebrisInfoModel } from '../../collection/mount/MountDebrisInfoModel.ts';
import type { ZiNvDebrisInfoModule } from '../../growth/children/ZiNvDebrisInfoModule.ts';
import type { TalismanDebrisInfoModel } from '../../growth/talisman/TalismanDebrisInfoModel.ts';
import type { ArtifactDebrisInfo } from '../../relic/ArtifactDebrisInfo.ts';
import { itemType } from '../items/itemType.ts';

/** Fragments of a child's equipment. */
export interface ZiNvEquipDsModel {
  /**
   * A literal type that marks this shape; fragmentsOf does not test it but reaches this kind last,
   * after the four key checks.
   */
  biaoshi: 'ZiNvEquipDsModel';
  id: number;
  num: number;
  isCanCompound(): boolean;
}
export type FragmentStack =
  TalismanDebrisInfoModel | ArtifactDebrisInfo | MountDebrisInfoModel | ZiNvDebrisInfoModule | ZiNvEquipDsModel;

/** What the fragment tip needs to know of a stack, whatever it is. */
interface Fragments {
  id: number;
  count: number;
  /** One of `itemType`. */
  type: number;
  /** The player has what the fragments make. */
  isOwned: boolean;
  /** Makes the whole thing, or opens its screen when the player has it already. */
  act(): void;
}

/**
 * Id of the message that TipsControl shows when a child's equipment cannot be made yet.
 */
const TOO_FEW = 44;

export function fragmentsOf(stack: FragmentStack): Fragments {
  if ('talisman_id' in stack) return talismanShards(stack);
  if ('artifact_id' in stack) return relicShards(stack);
  if ('mount_debris_id' in stack) return mountShards(stack);
  if ('debris_id' in stack) return childShards(stack);
  return childEquipShards(stack);
}

function talismanShards(stack: TalismanDebrisInfoModel): Fragments {
  const { talisman_id: id, talisman_num: count } = stack;
  const talismans = getInstance('TalismanService');
  // Read once and used by act as well, so the button's meaning and its effect agree even if the
  // talisman is made in between.
  const isOwned = talismans.getById(id) !== undefined;
  return {
    id,
    count,
    type: itemType.talismanShard,
    isOwned,
    act() {
      if (isOwned) talismans.show(id);
      else if (stack.isCanCompound(true)) talismans.compound(String(id));
    },
  };
}
function relicShards({ artifact_id: id, artifact_num: count }: ArtifactDebrisInfo): Fragments {
  return {
    id,
    count,
    type: itemType.relicShard,
    isOwned: false,
    // There is no screen to open for an owned relic here, so isOwned stays false and act asks to
    // make one each time.
    act: () => getInstance('ArtifactDebrisService').debrisCompound(id, 1),
  };
}
function mountShards(stack: MountDebrisInfoModel): Fragments {
  const { mount_debris_id: id, mount_debris_num: count } = stack;
  const mounts = getInstance('MountService');
  const isOwned = mounts.getById(id) !== undefined;
  return {
    id,
    count,
    type: itemType.mountShard,
    isOwned,
    act() {
      if (isOwned) mounts.show(id);
      else if (stack.isCanCompound(true)) mounts.compound(String(id));
    },
  };
}
function childShards(stack: ZiNvDebrisInfoModule): Fragments {
  const { debris_id: id, debris_num: count } = stack;
  const children = getInstance('ZiNvService');
  const isOwned = children.getZiNvById(id) !== undefined;
  return {
    id,
    count,
    type: itemType.childShard,
    isOwned,
    act() {
      // An owned child is shown and nothing is made; otherwise one child is composed, provided the
      // stack allows it.
      if (isOwned) children.show(id);
      else if (stack.isCanCompound()) children.compose(id, 1);
    },
  };
}
function childEquipShards(stack: ZiNvEquipDsModel): Fragments {
  const { id, num: count } = stack;
  return {
    id,
    count,
    type: itemType.childEquipShard,
    isOwned: false,
    act() {
      if (stack.isCanCompound()) getInstance('PublicGame2Fun').ziNvEquipCompose(1, -1, id, 1);
      else TipsControl.showById(TOO_FEW);
    },
  };
}

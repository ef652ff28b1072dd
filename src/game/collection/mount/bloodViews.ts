/** The cells of the bloodline page, and its pop-ups. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { List } from '../../../engine/List.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { type Change, showChanges } from '../../common/attributeChange.ts';
import { bonusLines, signed } from '../bonusLines.ts';
import { getBloodConfig, getBloodGroup, getBloodProp, getBloodPropty, talentsOf } from './bloods.ts';
import type { MountInfoModel } from './MountInfoModel.ts';
import { bloodRequirements, showRequirements } from './requirements.ts';
import { type BloodRow, bloodLevelsOf } from './tables.ts';

/**
 * A blood's row holds no level; that is kept in the mount's info, so cells are given both.
 */
interface OwnBlood {
  info: MountInfoModel;
  blood: BloodRow;
}

/**
 * Has to match the width of a cell in the scene, as the centring of a group is reckoned from it.
 */
const BLOOD_WIDTH = 154;
const TALENT_COLOURS = { name: '#414f64', value: '#009b04', inactive: '#75664f' } as const;

const mounts = () => getInstance('MountService');

/**
 * Takes anything with these two nodes, so the cell, the panel and the talent list share one look.
 */
function showBlood({ x_icon, x_name }: { x_icon: Image; x_name: Label }, { icon, name, quality }: BloodRow): void {
  x_icon.skin = icon;
  x_name.text = name;
  x_name.color = Contents.nameColour(quality);
}

class MountBloodOneUi extends sceneItem('Mount/MountBloodOne')<OwnBlood> {
  override dataChange({ info, blood }: OwnBlood): void {
    const { lv, maxLv } = info.getBloodLv(blood.id);
    const isOpen = info.checkBloodOpen(blood);
    showBlood(this, blood);
    this.x_icon.gray = this.x_lock.visible = !isOpen;
    this.x_done.visible = info.getBloodMax(blood.id);
    // Level 3 of 8 is 37.5 and reads 38%. A maximum of 0 is caught first, as dividing by it would
    // give NaN.
    this.x_share.text = `${maxLv ? Math.round((100 * lv) / maxLv) : 0}%`;
    // Blank for a locked blood and for a finished one.
    this.x_lv.text = isOpen && lv < maxLv ? `${lv}/${maxLv}` : '';
    this.x_red.visible = info.isBlood(blood.id);
    // Passes ids instead of the info, so that the panel can look up the present state whenever it
    // repaints.
    onTap(this.x_ground, () =>
      getInstance('ViewControl').addSmallPanel(
        makeView('MountUpBloodUi', { mountId: info.mountId, bloodId: blood.id }),
      ),
    );
  }
}

class MountBloodBoxOneUi extends sceneItem('Mount/MountBloodBoxOne')<OwnBlood[]> {
  override dataChange(group: OwnBlood[]): void {
    const list = this.x_list;
    // A group of n cells has n - 1 gaps, hence the one `spaceX` taken off. Three cells with a gap
    // of 10 need 3 * 164 - 10 = 482; in a box 600 wide the list then starts at 59. A group wider
    // than the box is cut to the box's width and starts at 0.
    list.width = Math.min(this.width, group.length * (BLOOD_WIDTH + list.spaceX) - list.spaceX);
    list.x = Math.floor((this.width - list.width) / 2);
    EuiUtil.setListData(list, MountBloodOneUi, group);
  }
}

/**
 * Each row of the outer list is one group, whose cells are laid out by an inner list.
 */
export function showBloodGroups(list: List, info: MountInfoModel): void {
  const groups = getBloodGroup(info.mountId).map((group) => group.map((blood) => ({ info, blood })));
  EuiUtil.setListData(list, MountBloodBoxOneUi, groups);
}

/** Raises one blood. */
export class MountUpBloodUi extends smallPanel('Mount/MountUpBlood')<{ mountId: number; bloodId: number }> {
  /**
   * The tap needs binding only once, because the ids don't change while the panel shows this
   * blood; `recvMsg` does the first painting.
   */
  override initData({ mountId, bloodId }: this['data']): void {
    onTap(this.x_btn, () => mounts().upBlood(mountId, bloodId));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MOUNT_BLOOD);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  /**
   * Runs for every message and reads everything afresh, since the level and the goods held may
   * both have changed. If the mount or the blood isn't found, the panel is left as it was.
   */
  override recvMsg(): void {
    const info = mounts().getById(this.data.mountId);
    const blood = Table.get('mountBloodConfig', this.data.bloodId);
    if (!info || !blood) return;
    const { lv, maxLv } = info.getBloodLv(blood.id);
    const step = bloodLevelsOf(blood.id).step(lv);
    showBlood(this, blood);
    this.x_lv.text = `${T.DENGJI}：${lv}/${maxLv}`;
    // Talents are left out of these sums and named in the text below instead. At the top level
    // `step` is null, so there is no next value.
    showChanges(this.x_list, bonusLines(getBloodProp(blood.id, lv), step && getBloodProp(blood.id, lv + 1)));
    this.x_talentTitle.text = info.getBloodMax(blood.id) ? T.MOUNT_TALENT_ACTIVE : T.MOUNT_TALENT_WAITS;
    this.x_talent.text = talentsOf(blood)
      .map(({ intro }) => intro)
      .join('，');
    this.#showStep({ info, blood }, step?.cost);
  }

  /**
   * One of three boxes is visible: the requirements while the blood is locked, the cost while it
   * can still rise, or the note that it is at the top. A missing cost is what marks the top, so
   * callers must pass undefined only then.
   */
  #showStep({ info, blood }: OwnBlood, cost: string | undefined): void {
    const isOpen = info.checkBloodOpen(blood);
    this.x_needBox.visible = !isOpen;
    this.x_costBox.visible = isOpen && cost !== undefined;
    this.x_top.visible = isOpen && cost === undefined;
    showRequirements(this.x_needs, bloodRequirements(info, blood.open));
    this.x_costs.showCost(cost ?? '');
    paintButton(this.x_btn, this.x_costBox.visible ? 'yellow' : 'grey');
    this.x_red.visible = info.isBlood(blood.id);
  }
}
registerView('MountUpBloodUi', MountUpBloodUi);

class MountBloodPropOneUi extends sceneItem('Mount/MountBloodPropOne')<{ blood: BloodRow; isActive: boolean }> {
  override dataChange({ blood, isActive }: this['data']): void {
    showBlood(this, blood);
    this.x_lock.visible = !isActive;
    const talents = talentsOf(blood);
    for (const slot of [1, 2] as const) {
      // An intro such as "Speed+5" is split into "Speed" and "5", and the plus is put back before
      // the value. A missing talent blanks both labels, which also clears what a reused cell
      // showed before. Talents after the second have no slot.
      const [name = '', value] = talents[slot - 1]?.intro.split('+') ?? [];
      const colours = isActive ? TALENT_COLOURS : { name: TALENT_COLOURS.inactive, value: TALENT_COLOURS.inactive };
      Object.assign(this[`x_talent${slot}`], { text: name, color: colours.name });
      Object.assign(this[`x_value${slot}`], { text: value ? `+${value}` : '', color: colours.value });
    }
  }
}

/** The talents that the bloods of a mount turn on. */
export class MountBloodPropUi extends smallPanel('Mount/MountBloodProp')<number> {
  override initData(mountId: number): void {
    const info = mounts().getById(mountId);
    // For a mount that isn't owned there is no info, so every blood is listed as inactive.
    const rows = getBloodConfig(mountId).map((blood) => ({ blood, isActive: info?.getBloodMax(blood.id) ?? false }));
    this.x_title.text = T.MOUNT_XM1;
    EuiUtil.setListData(this.x_list, MountBloodPropOneUi, rows);
  }
}
registerView('MountBloodPropUi', MountBloodPropUi);

export class MountBloodAllPropItemUi extends sceneItem('Mount/MountBloodAllPropItem')<Change> {
  override dataChange(line: Change): void {
    this.x_icon.skin = line.icon ?? '';
    this.x_name.text = line.name;
    this.x_value.text = signed(line);
  }
}

/** What several bloods give together. They come as "id:level#id:level". */
export class MountBloodAllPropUi extends smallPanel('Mount/MountBloodAllProp')<string> {
  /**
   * For "11:3#12:5" this adds up level 3 of blood 11 and level 5 of blood 12. Unlike the panel for
   * one blood it counts talents too, but just for bloods at their top level.
   */
  override initData(levels: string): void {
    this.x_title.text = spaced(T.SHUXINGJIACHENG);
    EuiUtil.setListData(this.x_list, MountBloodAllPropItemUi, bonusLines(getBloodPropty(levels)));
  }
}
registerView('MountBloodAllPropUi', MountBloodAllPropUi);

/*
 * Runs the pop-up that raises a totem by one level or one star at a time; the type it is opened
 * with decides which. Opening sets the titles and the button, then calls recvMsg, which also
 * answers later messages, so the first painting and the refreshes share one path. Each pass
 * fetches the totem from TotemService and compares it with its state one step ahead to list the
 * changes, the next talent and the cost. The button itself only calls the service and repaints
 * nothing.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance2, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { showAward } from '../../game/common/AwardStrip.ts';
import { showChanges } from '../../game/common/attributeChange.ts';
import { heldOfNeeded } from '../../game/common/cost.ts';
import { Contents } from '../../ui/Contents.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintButton } from '../../ui/tools/paintButton.ts';
import { paintEnough } from '../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import type { TalentPreview } from './collection.ts';
import type { TotemInfo } from './TotemInfo.ts';
import { talentLine } from './talentLine.ts';
import { showTotemStars } from './tile.ts';

/**
 * TotemTips passes these values as the plain numbers 1 and 2, so a change here must be made there
 * too.
 */
const upKind = { level: 1, star: 2 } as const;

interface Step {
  type: (typeof upKind)[keyof typeof upKind];
  totemId: number;
}

const totems = () => getInstance2('TotemService');

/** A part of the cost of the next level or star. */
class TotemUpCostItem extends sceneItem('Game2/Totem/TotemUpCostItem')<{ cost: string }> {
  override dataChange({ cost }: { cost: string }): void {
    const item = showAward(this.x_propRT, cost);
    this.x_name.text = item.name;
    this.x_name.color = Contents.nameColour(item.quality);
    // Ours: the number that the player holds comes first, as everywhere else.
    this.x_num.text = heldOfNeeded(item);
    paintEnough(this.x_num, item.isCanAdd());
  }
}

/** The next talent that a level or star will unlock, or else the last one of all. */
const nextTalent = (talents: readonly TalentPreview[] | null): string => {
  // This relies on the previews standing in the order of unlocking. With two unlocked out of four
  // the third is shown, and with all four unlocked the fourth. A missing or empty list gives an
  // empty text.
  const shown = talents?.find(({ is }) => !is) ?? talents?.at(-1);
  return shown ? talentLine(shown) : '';
};

/** Raises the level or the star of a totem, step by step. */
export class TotemUp extends smallPanel('Game2/Totem/TotemUp')<Step> {
  override initData({ type, totemId }: Step): void {
    const isLevel = type === upKind.level;
    // While this is set, the buttons of a totem's tip open no second window of this kind.
    totems().isOpenUpViw = true;
    this.x_title.text = isLevel ? T.TOTEM_LEVEL_UP : T.TOTEM_STAR_UP;
    this.x_talentLab.text = isLevel ? T.TOTEM27 : T.TOTEM40;
    this.x_upBtn.label = isLevel ? T.SHENGJI : T.SHENGXING;
    onTap(this.x_upBtn, () => (isLevel ? totems().upLv(totemId) : totems().upStar(totemId)));
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { TOTEMUPLV, TOTEMUPSTAR, TOTEMDRADD, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(TOTEMUPLV, TOTEMUPSTAR, TOTEMDRADD, GOOD_NUM_REFRESH);
  }
  override removeViewHandler(): void {
    // If the flag stayed set, the level and star buttons of the tip would no longer open this
    // window.
    totems().isOpenUpViw = false;
  }
  override recvMsg(): void {
    const totem = totems().getTotemById(this.data.totemId);
    const config = totem?.getConfig();
    // Without the totem or its table row the panel is left as it stands.
    if (!totem || !config) return;
    this.x_icon.skin = config.icon;
    this.x_name.text = config.name;
    this.x_name.color = Contents.nameColour(config.quality);
    showTotemStars(this.x_stars, totem.totemStar);
    if (this.data.type === upKind.level) this.#showLevel(totem);
    else this.#showStar(totem);
  }

  #showLevel(totem: TotemInfo): void {
    const next = totem.after({ levels: 1 });
    // At level 7 this reads "7 → 8". At the last level there is no next state, and the words for a
    // full totem follow the number in brackets.
    this.x_lv.text = next ? `${totem.totemLv} → ${next.totemLv}` : `${totem.totemLv} (${T.TOTEM_FULL})`;
    this.x_talent.markup = nextTalent(totems().getLvPreview(totem.totemId));
    this.x_upRed.visible = totems().isUpLvTotemById(totem.totemId);
    this.#showStep(totem, next, totem.getUpLvCost());
  }
  #showStar(totem: TotemInfo): void {
    const next = totem.after({ stars: 1 });
    // A star leaves the level as it is, so the number stands without an arrow.
    this.x_lv.text = String(totem.totemLv);
    this.x_talent.markup = nextTalent(totems().getStarPreview(totem.totemId));
    this.x_upRed.visible = totems().isUpStarTotemById(totem.totemId);
    this.#showStep(totem, next, totem.getUpStarCost());
  }
  #showStep(totem: TotemInfo, next: TotemInfo | undefined, cost: string): void {
    // Without a next step this is undefined, and so is the next value of each change. Values are
    // paired by id, not by position.
    const after = next?.getJiHuoAttShow();
    const changes = totem.getJiHuoAttShow().map(({ id, name, icon, val, bfh }) => ({
      name,
      icon,
      unit: bfh,
      now: val,
      next: after?.find((it) => it.id === id)?.val,
    }));
    showChanges(this.x_list, changes);
    // A cost "a#b" gives two items. The check for an empty cost is needed because splitting an
    // empty string yields one empty part, which would become an item of its own.
    const costs = cost ? cost.split('#').map((it) => ({ cost: it })) : [];
    EuiUtil.setListData(this.x_costList, TotemUpCostItem, costs);
    this.x_costLab.text = next ? T.COST : T.TOTEM_FULL;
    paintButton(this.x_upBtn, next ? 'yellow' : 'grey');
  }
}
registerView('TotemUp', TotemUp);

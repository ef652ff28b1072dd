/*
 * Shows the mounts in a gallery and, beside it, the selected one: a preview while it isn't owned,
 * otherwise one of four pages. The gallery asks for its entries, which `entryOf` builds from
 * MountService, and reports the selection to `#show`, which paints everything else. Taps go to
 * MountService or open a panel and paint nothing themselves; the messages that follow reach
 * `recvMsg`, which refreshes the gallery. The selection belongs to MountService, so tap handling
 * and the gallery refer to the same mount.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showChanges } from '../../common/attributeChange.ts';
import { Choice, TabRow } from '../../common/choice.ts';
import { showCosts } from '../../common/cost.ts';
import { fragmentNeed } from '../../common/fragments.ts';
import type { GalleryEntry } from '../../common/gallery/entry.ts';
import { Gallery } from '../../common/gallery/Gallery.ts';
import { askLevels } from '../../common/LevelCount.ts';
import { isTopRow } from '../../common/rowChain.ts';
import { showStars } from '../../common/stars.ts';
import { bonusLines } from '../bonusLines.ts';
import { getBloodConfig } from './bloods.ts';
import { showBloodGroups } from './bloodViews.ts';
import { MountDebrisInfoModel } from './MountDebrisInfoModel.ts';
import { type MountInfoModel, newMount } from './MountInfoModel.ts';
import { typeName } from './requirements.ts';
import {
  FIRST_STAGE,
  formOf,
  getGroups,
  hxLevelsOf,
  hxTypes,
  idsOf,
  levelsOf,
  MOUNT_FEATURE,
  type MountRow,
  skillAt,
} from './tables.ts';

const SCORE_FACTOR = 5;
/**
 * These names are also the keys of the table in `#showPages`, so a page added here needs an entry
 * there.
 */
const pages = ['level', 'blood', 'star', 'form'] as const;
const SKILL_KINDS: Readonly<Record<number, string>> = { 1: T.SKILL_TYPE1, 2: T.SKILL_TYPE2, 3: T.SKILL_TYPE3 };

/**
 * Looked up on each call, so this module can load before the service is registered.
 */
const mounts = () => getInstance('MountService');
const views = () => getInstance('ViewControl');

/**
 * A mount that isn't owned has no info: it is shown in its first stage, and `owned` stays empty.
 * If there is no form either, name and quality come from the row, and icon and figure are blank.
 */
function entryOf(row: MountRow): GalleryEntry {
  const { id } = row;
  const info = mounts().getById(id);
  const form = info?.form ?? formOf(id, FIRST_STAGE);
  const { name, quality } = form ?? row;
  return {
    id,
    name,
    quality,
    icon: form?.icon ?? '',
    figure: form?.image ?? '',
    ways: idsOf(row.skipId),
    owned: info && { lv: info.mountLv, stars: info.mountStar, power: SCORE_FACTOR * info.power, isUsed: info.isRidden },
    fragments: { held: mounts().getDebrisById(id)?.num ?? 0, need: fragmentNeed(Table.get('mountDebrisConfig', id)) },
    isRed: mounts().mountRed(id) || mounts().comRed(id),
  };
}

/**
 * Null hides the skill and leaves the old texts in the hidden nodes. A cooldown or cost of 0 drops
 * out of the facts: with cd 8 and cost 0 only the kind and the cooldown are joined.
 */
function showSkill(nodes: MountUi['skill'], skill: Readonly<Row<'skillConfig'>> | null): void {
  nodes.ground.visible = skill !== null;
  if (!skill) return;
  const { skillId, lv, cd, cost, castType } = skill;
  const facts = [
    fillIn(T.MOUNT_SKILL_KIND, [SKILL_KINDS[castType] ?? '']),
    cd && fillIn(T.MOUNT_SKILL_COOLS, [cd]),
    cost && fillIn(T.MOUNT_SKILL_COSTS, [cost]),
  ];
  nodes.icon.skin = skill.icon;
  nodes.name.text = `${skill.name} Lv.${lv}`;
  nodes.facts.text = facts.filter(Boolean).join(' · ');
  nodes.text.text = extractText(skill.text);
  // Bound anew on each call, because the handler holds the id and level of the skill just shown.
  onTap(nodes.ground, () =>
    views().addSmallPanel(makeView('HeroSkillTipsUi', { skillId, heroId: 0, skillLv: lv, isConfig: true })),
  );
}

/** All mounts, and the level, bloodline, stars and transformation of the selected one. */
export class MountUi extends sceneView('Mount/Mount') {
  /**
   * The callback may only run once construction is over: `#gallery` is initialised further down,
   * and reading it earlier would throw.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), pages, { onChange: () => this.#gallery.refresh(true) });
  /**
   * A card without children gets its flag written to a throwaway object instead of failing.
   */
  readonly #types = new Choice<number>(
    family(this, 'boxType'),
    hxTypes,
    (card, isChosen) => Object.assign(card.getChildAt(0) ?? {}, { visible: isChosen }),
    { onChange: () => this.#gallery.refresh(true) },
  );
  readonly #gallery: Gallery = new Gallery(this.gallery, {
    entries: () => mounts().getShow().map(entryOf),
    selection: mounts().selection,
    // Only the gallery's 'owned' page comes with the four pages of details.
    onChange: ({ id }, page) => this.#show(id, page === 'owned'),
    // Without any fragments there is no stack to ask, so an empty one stands in for the check.
    unlock(id) {
      const stack = mounts().getDebrisById(id) ?? new MountDebrisInfoModel(id, 0);
      if (stack.isCanCompound(true)) mounts().compound(String(id));
    },
  });

  override init(): void {
    this.#gallery.refresh();
  }
  /**
   * MountSkinService sends MOUNTSKIN_ACTION when a skin is activated, worn or runs out; listening
   * to it keeps the dot on the skin button current.
   */
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.MOUNT_INFO,
      MsgCMD.MOUNT_LVUP,
      MsgCMD.MOUNT_MSG_RIDE,
      MsgCMD.MOUNTSKIN_ACTION,
      MsgCMD.GOOD_NUM_REFRESH,
    );
  }
  /**
   * Riding another mount, or a MOUNT_INFO without data, passes false and lets the gallery sort
   * anew. Everything else, such as a level gained, passes true, so the entries don't move under
   * the player's finger.
   */
  override recvMsg(...[cmd, data]: Received): void {
    const isNewOrder = cmd === MsgCMD.MOUNT_MSG_RIDE || (cmd === MsgCMD.MOUNT_INFO && !data);
    this.#gallery.refresh(!isNewOrder);
  }

  /**
   * Help and skins work without an owned mount; the other buttons need its info. A target that is
   * no button isn't in the map, and the tap does nothing.
   */
  override touchTapHandler({ target }: Touch): void {
    const info = mounts().getById(mounts().selection.sel_id);
    if (target === this.btnHelp) views().addSmallPanel(makeView('PublicExplainPanel', T.MOUNT_RULES));
    else if (target === this.x_skinBtn) views().addPanel('MountSkinService');
    else if (info) this.#actions(info).get(target)?.();
  }
  /**
   * Built for each tap, so that the closures hold the info of the mount selected at that moment.
   * Keys are the nodes themselves, compared by identity.
   */
  #actions(info: MountInfoModel): Map<Node, () => void> {
    return new Map<Node, () => void>([
      [this.btnRide, () => mounts().ride(info.mountId)],
      [this.btnRemove, () => mounts().ride(0)],
      [this.btnUp, () => mounts().upLv(info)],
      [this.btnOneUp, () => this.#askLevels(info)],
      [this.btnUpStar, () => mounts().upStar(info)],
      [this.btnProp, () => views().addSmallPanel(makeView('MountBloodAllPropUi', info.mountBloodLv))],
      [this.btnTalent, () => views().addSmallPanel(makeView('MountBloodPropUi', info.mountId))],
      [this.btnHXLv, () => mounts().upHXLv(info, this.#types.chosen)],
      [this.btnHX, () => mounts().upHX(info)],
      [this.btnPreview, () => views().addSmallPanel(makeView('MountHXPreview', info.mountId))],
    ]);
  }
  /**
   * Offers the levels from the present one on; `raise` receives the number of levels chosen, not
   * the level to reach.
   */
  #askLevels(info: MountInfoModel): void {
    if (!info.isLv(true)) return;
    const rows = levelsOf(info.quality).from(info.mountLv);
    askLevels({ title: T.YIJIANWEIYANG, rows, raise: (levels) => mounts().upLv(info, levels) });
  }

  #show(id: number, hasPages: boolean): void {
    const info = mounts().getById(id);
    this.x_skinRed.visible = getInstance('MountSkinService').redHandler();
    // Compared with true and false on purpose: without info the value is undefined, and both
    // buttons stay hidden.
    this.btnRide.visible = info?.isRidden === false;
    this.btnRemove.visible = info?.isRidden === true;
    this.x_rideRed.visible = mounts().rideRed();
    if (!info) this.#showPreview(newMount(id));
    else if (hasPages) this.#showPages(info);
  }
  #showPreview(info: MountInfoModel): void {
    showChanges(this.x_baseList, bonusLines(info.attributesAfter()));
    showSkill(this.firstSkill, info.mountSkill);
  }
  /**
   * The red flags of all four pages are worked out each time, since every tab carries a dot, but
   * only the chosen page is painted.
   */
  #showPages(info: MountInfoModel): void {
    const all = {
      level: { box: this.boxUpLv, isRed: info.isLv(), show: this.#showLevel },
      blood: { box: this.boxBlood, isRed: mounts().upBloodRed(info.mountId), show: this.#showBloods },
      star: { box: this.boxUpStar, isRed: info.isStar(), show: this.#showStar },
      form: { box: this.boxHX, isRed: mounts().upHxRed(info.mountId), show: this.#showForm },
    };
    for (const page of pages) all[page].box.visible = page === this.#tabs.chosen;
    this.#tabs.showDots((page) => all[page].isRed);
    // The table holds bare method references, so `this` has to be passed; without it the private
    // fields couldn't be reached.
    all[this.#tabs.chosen].show.call(this, info);
  }

  /**
   * At the top level `step` is null: no next values are compared, no cost is given, the button for
   * several levels disappears and the other turns grey.
   */
  #showLevel(info: MountInfoModel): void {
    const levels = levelsOf(info.quality);
    const step = levels.step(info.mountLv);
    this.lbLv.text = `${T.DENGJI}: ${info.mountLv}/${levels.maxLv}`;
    showChanges(this.x_lvList, bonusLines(info.attributesAfter(), step && info.attributesAfter({ levels: 1 })));
    showSkill(this.skill, info.mountSkill);
    showCosts(this.levelCosts, step?.cost);
    this.btnOneUp.visible = step !== null;
    paintButton(this.btnUp, step ? 'yellow' : 'grey');
    this.upRed.visible = this.keyUpRed.visible = info.isLv();
  }
  #showBloods(info: MountInfoModel): void {
    const bloods = getBloodConfig(info.mountId);
    const done = bloods.filter(({ id }) => info.getBloodMax(id));
    this.x_bloodCount.text = fillIn(T.MOUNT_BLOODS_DONE, [done.length, bloods.length]);
    showBloodGroups(this.lsBlood, info);
  }
  /**
   * `stars` is how many stars the comparison looks ahead. With 3 stars and a cost, the attributes
   * and skill of star 4 are shown; without a cost it is 0, the skill stays that of star 3, and the
   * arrow and next row are hidden.
   */
  #showStar(info: MountInfoModel): void {
    const { starCost, mountStar } = info;
    const stars = starCost ? 1 : 0;
    showStars(this.boxNowStar, mountStar);
    showStars(this.boxNextStar, mountStar + 1);
    this.x_starArrow.visible = this.boxNextStar.visible = stars > 0;
    showChanges(this.x_starList, bonusLines(info.attributesAfter(), stars ? info.attributesAfter({ stars }) : null));
    showSkill(this.starSkill, skillAt(info.config, mountStar + stars));
    showCosts(this.starCosts, starCost);
    paintButton(this.btnUpStar, stars ? 'yellow' : 'grey');
    this.starRed.visible = info.isStar();
  }

  /**
   * The nodes are found by name, so each type in `hxTypes` needs its own two labels and dot in the
   * scene. A `lvNext` of 0 gives way to the maximum: level 20 with `lvNext` 0 and `maxLv` 20 reads
   * 20/20.
   */
  #showForm(info: MountInfoModel): void {
    for (const type of hxTypes) {
      const { lv, lvNext, maxLv } = info.getHxLv(type);
      this[`lbTypeName${type}`].text = typeName(type);
      this[`lbType${type}`].text = `${lv}/${lvNext || maxLv}`;
      this[`hxRed${type}`].visible = info.isUpHXLv(false, type);
    }
    this.#showWindow(info, this.#types.chosen);
    this.#showType(info, this.#types.chosen);
  }
  /** Five beads, lit up to the type's level. */
  #showWindow(info: MountInfoModel, type: number): void {
    const lv = info.getNowHxLv(type);
    const { lv2 } = getGroups(lv, info.mountId, type);
    const [beads, levels] = [family(this, 'x_bead'), family(this, 'x_beadLv')];
    for (const [i, bead] of beads.entries()) {
      // The last bead stands for `lv2`, the others for the levels before it. With five beads and
      // `lv2` 10 they are 6 to 10, and at level 7 the last three are grey.
      const level = lv2 - beads.length + i + 1;
      bead.gray = level > lv;
      Object.assign(levels[i] ?? {}, { text: `${level}${T.JI}` });
    }
  }
  /**
   * `step` is null if the type may not rise now or has no further level. A level without a row
   * counts as giving no attributes.
   */
  #showType(info: MountInfoModel, type: number): void {
    const [levels, lv] = [hxLevelsOf(info.mountId, type), info.getNowHxLv(type)];
    const step = info.checkNextLv(type) ? levels.step(lv) : null;
    const isLastStage = !info.form || isTopRow(info.form);
    showChanges(this.x_hxList, bonusLines(levels.at(lv) ?? {}, step && levels.at(lv + 1)));
    showCosts(this.hxCosts, step?.cost);
    this.x_textLab1.text = step ? '' : isLastStage ? T.MOUNT_LAST_FORM : T.MOUNT_LAB1;
    // Exactly one of the two buttons is visible. The transformation takes over when it is
    // possible, or, in grey, when this type can't rise but a later stage exists. In the last stage
    // the level button stays, grey once there is no step.
    this.btnHX.visible = info.isUpHX() || (!step && !isLastStage);
    this.btnHXLv.visible = !this.btnHX.visible;
    paintButton(this.btnHX, info.isUpHX() ? 'yellow' : 'grey');
    paintButton(this.btnHXLv, step ? 'yellow' : 'grey');
    this.x_formRed.visible = info.isUpHX();
  }
}
registerView('MountUi', MountUi);

export class MountControl extends BaseControl<MountUi> {
  constructor() {
    super('MountUi', MOUNT_FEATURE);
  }
  /**
   * Covers all mounts, not just the selected one.
   */
  override redHandler(): boolean {
    return mounts().allRed();
  }
}
register('MountControl', MountControl);

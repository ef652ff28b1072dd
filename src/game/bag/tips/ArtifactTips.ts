/*
 * Shows a relic in a pop-up, either with its live values, gains, lock and wearer, or with the bare
 * values of its table row. `initData` puts the relic into `_model`, then `handleHaveShow` or
 * `handleConfigShow` fills the scene, both by way of `#showRow` and `classAttShow`. The buttons
 * read `_model` and `type` when they are tapped and do nothing while no relic has been found. A
 * lock message redraws just the lock icon.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { cutOut } from '../../../ui/tools/cutOut.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { MainAttributes } from '../../hero/power/attributes.ts';
import type { ArtifactInfo } from '../../relic/ArtifactInfo.ts';
import { itemType } from '../items/itemType.ts';
import { ArtifactTipClass } from './ArtifactTipClass.ts';
import { closeForSources, showItem } from './showItem.ts';
import { skillOf } from './skillOf.ts';

type RelicRow = Readonly<Row<'artifactConfig'>>;

export interface RelicRequest {
  /** The player's relic if `isConfig` is false, otherwise a row of the tables. */
  artifactId: number;
  /**
   * Left out counts as true: `initData` looks among the player's relics only if this is exactly
   * `false`.
   */
  isConfig?: boolean;
  /** 1: the only button leads to the sources; 2: training closes the tip; 3: training opens the relic's screen. */
  type: 1 | 2 | 3;
  isPack?: boolean;
  /** The class that brings this talent is scrolled into view. */
  talentId?: number;
  /** `isGet` and `isS` have no effect, though callers give them. */
  isGet?: number;
  isS?: number;
}

const NOT_IN_LINE_UP = 30;
/**
 * Takes the place of the class level for a table row, which has no level of its own.
 */
const ALL_CLASSES = -1;
/**
 * Positions in the class list up to this one need no scrolling.
 */
const CLASS_ROWS = 5;

/**
 * Tells the two apart by a method that table rows lack. It is also true of a relic that somebody
 * else shared, so whether it is the player's must be asked with `isMy`.
 */
const isOwned = (relic: ArtifactInfo | RelicRow): relic is ArtifactInfo => 'getArtifactId' in relic;

/** A relic: one that the player has, one that somebody shared, or one of the tables. */
export class ArtifactTips extends smallPanel('Artifact/ArtifactTips')<RelicRequest | undefined> {
  type: 1 | 2 | 3 = 1;
  isPack = false;
  talentId = 0;
  /**
   * Stays undefined if the request is empty or its id finds nothing, so code that reads it must
   * check first.
   */
  _model: ArtifactInfo | RelicRow | undefined;
  readonly #shared: ArtifactInfo | undefined;

  /**
   * `initData` reads `#shared`, which doesn't exist until `super` has returned, so it must not run
   * from within the base constructor.
   */
  constructor(request: RelicRequest, shared?: ArtifactInfo) {
    super(request);
    this.#shared = shared;
  }

  override initData(request: RelicRequest | undefined): void {
    // A shared relic needs a non-zero `artifactId` as well, or the pop-up stays unfilled.
    if (!request?.artifactId) return;
    // Hidden first because `handleConfigShow` doesn't touch these labels; `handleHaveShow` shows
    // them again if there is a wearer.
    this.x_zbyLab.visible = this.x_heroName.visible = this.x_zbyLab1.visible = false;
    this.type = request.type;
    this.x_btn1.visible = this.x_btn3.visible = request.type !== 1;
    this.isPack = request.isPack ?? false;
    this.talentId = request.talentId ?? 0;
    const relics = getInstance('ArtifactService');
    const found =
      request.isConfig === false ? relics.getArtifactInfo(request.artifactId) : relics.getConfig(request.artifactId);
    // A shared relic wins over whatever the lookup found under the same id.
    this._model = this.#shared ?? found ?? undefined;
    if (!this._model) {
      console.warn(`No relic ${request.artifactId}`);
      return;
    }
    this.#showTexts();
    if (isOwned(this._model)) this.handleHaveShow(this._model);
    else this.handleConfigShow(this._model);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARTIFACT_LOCK);
  }
  /**
   * The lock message is the one message that this class subscribes to, so it isn't told apart from
   * others.
   */
  override recvMsg(): void {
    this.handleLock();
  }

  handleHaveShow(relic: ArtifactInfo): void {
    const row = relic.getConfig();
    if (row) this.#showRow(row, relic.withTalents, relic.skill);
    // Must come after `#showRow`, which blanks the gains that are written here.
    this.#showGains(relic);
    this.x_name.text = relic.getNameAndLv();
    this.x_power.text = Math.floor(relic.getPower());
    const { wearer } = relic;
    // Another player's relic shows no lock, which also keeps it from being tapped.
    this.x_lock.visible = relic.isMy;
    this.x_zbyLab.visible = this.x_heroName.visible = this.x_zbyLab1.visible = wearer !== null;
    this.x_heroName.text = wearer?.getName() ?? '';
    this.classAttShow(row?.quality ?? 0, relic.getClassLv());
    this.handleRed(relic);
    this.handleLock();
  }
  handleConfigShow(row: RelicRow): void {
    this.#showRow(row);
    this.x_power.visible = this.x_powerLab.visible = false;
    this.x_lock.visible = false;
    this.classAttShow(row.quality, ALL_CLASSES);
  }

  /** What the classes bring, with those that are reached in green. */
  classAttShow(quality: number, classLv: number): void {
    // The position is worked out from the index that comes with the lines: up to 5 the list keeps
    // its own, 6 gives 5, and beyond that it is two less, so 7 gives 5 and 9 gives 7.
    const { data, nowDataIndex } = getInstance('ArtifactService').getClassConfigArr(quality, this.talentId, classLv);
    if (nowDataIndex > CLASS_ROWS + 1) this.x_classList.nowDataIndex = nowDataIndex - 2;
    else if (nowDataIndex === CLASS_ROWS + 1) this.x_classList.nowDataIndex = CLASS_ROWS;
    this.x_classList.setData(data, ArtifactTipClass);
    // With no classes the whole block goes and the pop-up shrinks by its height. The test of
    // `x_ground.visible` makes this happen once; another call would otherwise cut out the same
    // height again.
    if (data.length > 0 || !this.x_ground.visible) return;
    this.x_ground.visible = this.x_classTitle.visible = this.x_classList.visible = false;
    cutOut(this, this.x_ground.y + this.x_ground.height, this.x_ground.height);
  }
  /** Only relics that deployed heroes wear can have a red dot. */
  handleRed(relic: ArtifactInfo): void {
    if (!relic.wearer?.getIsBattle()) return;
    this.x_red.visible = relic.getLvRedPoint() || relic.getClassLvRed() || relic.getSatrRedPoint();
  }
  handleLock(): void {
    // A table row has no lock state, so there is nothing to draw for it.
    if (!this._model || !isOwned(this._model)) return;
    this.x_lock.skin = `PublicImage/img_equip_${this._model.getIsLock() === 0 ? 'unlock' : 'locking'}.png`;
  }

  override touchTapHandler({ target }: Touch): void {
    const relic = this._model;
    if (!relic) return;
    if (target === this.x_btn1) this.#change(relic);
    else if (target === this.x_btn2) {
      // Sources belong to the kind of relic, so an owned one is looked up by its config id and not
      // by its own.
      closeForSources(this, isOwned(relic) ? relic.getConfigId() : relic.id, itemType.relic);
    } else if (target === this.x_btn3) this.#train(relic);
    else if (target === this.x_lock && isOwned(relic)) getInstance('ArtifactService').artifactLock(relic);
  }
  #change(relic: ArtifactInfo | RelicRow): void {
    const wearer = isOwned(relic)
      ? getInstance('HeroService').getHeroNameByArtifactId(relic.getArtifactId())
      : undefined;
    this.cost();
    // Without a wearer, as with a table row, the panel gets 0 in place of a relic.
    getInstance('ViewControl').addSmallPanel(makeView('ArtifactChangePanel', wearer?.getArtifact() ?? 0));
  }
  /**
   * With type 2 this closes the tip and does nothing more. With type 3 a table row or an unworn
   * relic has no effect, and a wearer who isn't deployed brings a hint while the tip stays open.
   * Only a deployed wearer leads on to the relic's screen.
   */
  #train(relic: ArtifactInfo | RelicRow): void {
    if (this.type === 2) this.cost();
    if (this.type !== 3 || !isOwned(relic) || !relic.getIsDress()) return;
    if (!getInstance('HeroService').getHeroNameByArtifactId(relic.getArtifactId())?.getIsBattle()) {
      TipsControl.showById(NOT_IN_LINE_UP);
      return;
    }
    getInstance('ViewControl').addPanel('ArtifactViewControl');
    this.cost();
  }

  #showTexts(): void {
    this.x_typeLab.text = T.ARTIFACT_LAB10;
    this.x_attTitle.text = T.ARTIFACT_LAB2;
    this.x_skillTitle.text = T.ARTIFACT_LAB3;
    this.x_classTitle.text = T.JINJIEJIACHENG;
    this.x_showTitle.text = T.ARTIFACTSHOWLAB;
    this.x_btn1.label = T.GENGHUAN;
    this.x_btn2.label = T.LAIYUAN;
    this.x_btn3.label = T.PEIYANG;
    this.x_powerLab.text = `${T.ZHANLI}:`;
    for (const [i, name] of family(this, 'x_attName').entries()) name.text = T.ARTIFACT_LAB9[i];
  }
  /** What the next level adds. */
  #showGains(relic: ArtifactInfo): void {
    // If there is no next level the gains stay blank, as `#showRow` left them.
    const [now, next] = [relic.withTalents, relic.withTalentsAt({ level: relic.getLvConfig(1) })];
    if (!next) return;
    // The order hp, atk, def, sp must match that of the labels and of the values in `#showRow`.
    // With 1200 hp now and 1260 at the next level the first label reads +60; a gain of 0 leaves
    // its label empty.
    const gains = [next.hp - now.hp, next.atk - now.atk, next.def - now.def, next.sp - now.sp];
    for (const [i, gain] of family(this, 'x_attAdd').entries()) gain.text = gains[i] ? `+${gains[i]}` : '';
  }
  /**
   * A table row carries the four attributes itself, so it serves as their default. Defaults also
   * step in when a caller passes `undefined`: an owned relic whose `skill` is undefined shows the
   * one from `starSkill`.
   */
  #showRow(row: RelicRow, { hp, atk, def, sp }: MainAttributes = row, skill = skillOf(row.starSkill)): void {
    showItem(this, row.id, itemType.relic);
    const values = [hp, atk, def, sp];
    for (const [i, value] of family(this, 'x_att').entries()) value.text = Tools.digitalConversion(values[i]);
    for (const gain of family(this, 'x_attAdd')) gain.text = '';
    this.x_skillIcon.skin = row.skillIcon;
    this.x_skillName.text = skill?.name ?? T.WU;
    this.x_skillText.text = skill?.text ?? '';
    showSkeleton(this.x_mcBox, row.image);
  }
}
registerView('ArtifactTips', ArtifactTips);

/** Shared modules that only the game itself needs, and not the screens in front of it. */
import '../../core/GameConfigControl.ts';
import '../../ui/activity/ActivityControl.ts';
import '../../ui/panels/PanelControl.ts';
import '../../ui/ViewControl.ts';
import '../second/PublicGame2Fun.ts';

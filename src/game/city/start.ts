import './OpenService.ts';
import './bars/NavigationBarUi.ts';
import './bars/NavStuffBarControl.ts';
import './preview/FeatureforetellService.ts';
import './preview/FeatureforetellUi.ts';
import './scene/MainCityControl.ts';
import './scene/MainCityDbService.ts';
import './scene/MainCityUi.ts';

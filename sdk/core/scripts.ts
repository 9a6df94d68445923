/*
 * Enters script classes in the engine's registry under text keys. It exports nothing: the work is
 * done when the module is loaded, so it has to be imported before a layout that names one of these
 * keys is built.
 */
import { registerScript } from '../../engine/script/registry.ts';
import { FastCheckBox } from '../ads/checkBox/FastCheckBox.ts';
import { btn_fast_shortcut } from '../ads/keys/btn_fast_shortcut.ts';
import { SdkDebugDev } from '../ads/tester/SdkDebugDev.ts';
import { endRectangles } from '../ads/wheel/endRectangles.ts';
import { endWheel } from '../ads/wheel/endWheel.ts';
import { FastWebSubReturnBtn } from './hall/ReturnButton.ts';
import { morvik_AgeAppropriate } from './panels/AgeNotice.ts';
import { ageBtn } from './panels/age.ts';
import { xieyiView } from './panels/DocumentView.ts';
import { xyBtn } from './panels/documentButtons.ts';
import { fastISBN } from './panels/RegistrationFooter.ts';
import { btn_fast_sliderBar } from './services/SideBarPlace.ts';

// Screen files and prefabs name the SDK's scripts by these keys. Those that only the SDK's own prefabs name
// come later, with the prefab.
registerScript('SDK/fastModule/script/btn_fast_shortcut', btn_fast_shortcut);
// The key needn't follow the code: this class lives in `services/SideBarPlace.ts`. A class can
// move or be renamed freely, but a changed key no longer matches the layouts that name it.
registerScript('SDK/fastModule/script/btn_fast_sliderBar', btn_fast_sliderBar);
// Key and class differ in the case of their first letter here; the layouts use the key's spelling.
registerScript('SDK/fastModule/script/fastCheckBox', FastCheckBox);
registerScript('SDK/fastModule/script/fastWebSubReturnBtn', FastWebSubReturnBtn);
registerScript('SDK/res/privacy/ageBtn', ageBtn);
registerScript('SDK/res/privacy/fastISBN', fastISBN);
registerScript('SDK/res/privacy/morvik_AgeAppropriate', morvik_AgeAppropriate);
registerScript('SDK/res/privacy/xieyiView', xieyiView);
registerScript('SDK/res/privacy/xyBtn', xyBtn);
registerScript('SDK/res/sdk/endRectangles', endRectangles);
registerScript('SDK/res/sdk/endWheel', endWheel);
registerScript('SDK/res/sdk/SdkDebugDev', SdkDebugDev);

import { registerScript } from '../../engine/script/registry.ts';
import { FastWebSubReturnBtn } from './hall/ReturnButton.ts';
import { morvik_AgeAppropriate } from './panels/AgeNotice.ts';
import { ageBtn } from './panels/age.ts';
import { xieyiView } from './panels/DocumentView.ts';
import { xyBtn } from './panels/documentButtons.ts';
import { fastISBN } from './panels/RegistrationFooter.ts';
import { btn_fast_sliderBar } from './services/SideBarPlace.ts';

// Screen files and prefabs name the SDK's scripts by these keys. Those of the consent and real-name
// panels come with their panels.
registerScript('SDK/fastModule/script/fastWebSubReturnBtn', FastWebSubReturnBtn);
registerScript('SDK/fastModule/script/btn_fast_sliderBar', btn_fast_sliderBar);
registerScript('SDK/res/privacy/ageBtn', ageBtn);
registerScript('SDK/res/privacy/fastISBN', fastISBN);
registerScript('SDK/res/privacy/morvik_AgeAppropriate', morvik_AgeAppropriate);
registerScript('SDK/res/privacy/xieyiView', xieyiView);
registerScript('SDK/res/privacy/xyBtn', xyBtn);

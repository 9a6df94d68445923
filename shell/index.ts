/** The hall's page: it asks the phone which game to open, and opens it. */
import { BRIDGE_READY } from './contract.ts';
import * as developer from './developer.ts';
import { askDevice } from './device.ts';
import { launchAddress } from './launch.ts';
import { page, publish } from './page.ts';
import { reloadWhenThawed } from './thaw.ts';

function onDeviceReady(): void {
  console.log(`Phone: ${page.phoneBridge?.platformId} ${page.phoneBridge?.version}`);
  getWebUrl();
}

function getWebUrl(): void {
  askDevice('getWebUrl', [], (answer) => {
    try {
      location.assign(launchAddress(answer));
    } catch (error) {
      console.error('Error: ', error);
    }
  });
}

function goBack(): void {
  askDevice('goBack');
}

/** Opens the page that shows what an ad made of a web page looks like. */
function showH5Spot(): void {
  location.assign('../test1.html');
}

function showAlert(message: string): void {
  alert(message);
}

publish({ onDeviceReady, getWebUrl, goBack, showH5Spot, showAlert, ...developer });
document.addEventListener(BRIDGE_READY, onDeviceReady);
reloadWhenThawed();

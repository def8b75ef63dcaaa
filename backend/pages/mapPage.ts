/*
 * Serves a page that imitates a map, on which the app's user picks an address. The script is a
 * string that runs in the web view, not here. It keeps the current region, which a three-part
 * message replaces; a two-part message searches within that region and ignores the province it
 * names, so the region has to be sent first. Coordinates are made up from a hash of the region
 * plus up to a tenth of a degree for the position, so the same spot in a region gives the same
 * point.
 */
import { htmlPage, streets } from './page';

/**
 * `#map` is positioned because the pin and the caption are placed inside it. The pin's one square
 * corner points down after the turn by 45 degrees. Its margins put the centre 14px above the
 * chosen point, and half the diagonal of a 20px square is about 14px, so the tip touches the
 * point. Changing the size means changing the margins too.
 */
const style = `
  html, body { height: 100% } body { display: flex; flex-direction: column }
  form { display: flex; gap: 8px; padding: 8px 12px }
  input, button { min-height: 44px; padding: 0 12px; border: 0; border-radius: 8px; font: inherit; background: #f5f5f5 }
  input { flex: 1; min-width: 0 }
  #map { position: relative; flex: 1; min-height: 120px; overflow: hidden; ${streets} }
  #place { position: absolute; inset: auto 12px 12px; padding: 8px 12px; border-radius: 8px; background: #fff }
  #pin { position: absolute; width: 20px; height: 20px; margin: -24px -10px; border-radius: 50% 50% 0; background: #f1343b; rotate: 45deg }`;

/**
 * The app sends "province,city,district", or "address,province" for a place to look for. The page answers a tap or a
 * search with the place, and tells when its own input holds the keyboard.
 */
const script = `
  const [map, pin, place, input] = ['#map', '#pin', '#place', 'input'].map((name) => document.querySelector(name));
  let region = ['四川省', '成都市', '武侯区'];

  const post = (message) => {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify(message));
    else parent.postMessage(JSON.stringify(message), '*');
  };
  const shareOf = (text) => [...text].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 997, 7) / 997;
  const choose = (x, y, address) => {
    const [provinceName, cityName, districtName] = region;
    const degrees = (from, span, within) => Number((from + span * shareOf(region.join()) + within / 10).toFixed(6));
    pin.hidden = false;
    Object.assign(pin.style, { left: x * 100 + '%', top: y * 100 + '%' });
    place.textContent = region.join(' ') + ' ' + address;
    post({ point: { lng: degrees(103, 14, x), lat: degrees(26, 10, 1 - y) }, address, provinceName, cityName, districtName });
  };
  const search = (address) => address && choose(0.2 + 0.6 * shareOf(address), 0.4, address);

  map.onclick = ({ clientX, clientY }) => {
    const { left, top, width, height } = map.getBoundingClientRect();
    const [x, y] = [(clientX - left) / width, (clientY - top) / height];
    choose(x, y, ['建设路', '物流大道', '工业园路', '滨江路'][Math.floor(y * 4) % 4] + Math.ceil(x * 200) + '号');
  };
  document.querySelector('form').onsubmit = (event) => {
    event.preventDefault();
    search(input.value.trim());
    input.blur();
  };
  input.onfocus = () => post({ keybord: true });
  input.onblur = () => post({ keybord: false });

  const hear = ({ data }) => {
    if (String(data).startsWith('{')) return;
    const parts = String(data).split(',');
    if (parts.length === 2) return search(parts[0]);
    if (parts[0]) region = parts;
    pin.hidden = true;
    place.textContent = region.join(' ') + '：点击地图选择位置';
  };
  // Android sends to the document, iOS and browsers to the window.
  for (const target of [window, document]) target.addEventListener('message', hear);`;

/** Stands in for the map on which a place is chosen. */
export const mapPage = () =>
  htmlPage(
    '选择位置',
    style,
    `<form><input aria-label="详细地址" placeholder="输入详细地址" /><button>搜索</button></form>
<div id="map" role="application" aria-label="地图"><i id="pin" hidden></i><span id="place">点击地图选择位置</span></div>
<script>${script}</script>`,
  );

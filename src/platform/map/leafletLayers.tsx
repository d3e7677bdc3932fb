/*
 * Draws markers, lines and areas on a Leaflet map from React components. A component makes its
 * Leaflet layer once, in state, and useLayer puts it on the map that MapContext holds. From then
 * on effects push changed props into that same layer instead of building a new one. A marker's
 * content is rendered by React through a portal into the div that Leaflet uses as its icon, so
 * Leaflet places the div and React fills it.
 */
import L from "leaflet";
import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { createPortal } from "react-dom";

import { toLatLng } from "./leafletCamera";
import type { MarkerProps, PolygonProps, PolylineProps } from "./types";
import { useGlide } from "./useGlide";

export const MapContext = createContext<L.Map | null>(null);

/** Draws a layer on the map for as long as its component is there. */
function useLayer(layer: L.Layer) {
  // Must be used beneath a provider that already has a map: with the default null, addTo would
  // throw.
  const map = use(MapContext)!;
  useEffect(() => {
    layer.addTo(map);
    return () => {
      layer.remove();
    };
  }, [map, layer]);
}

const toCallout = (title: string, description = "") => {
  const callout = document.createElement("div");
  const heading = document.createElement("strong");
  heading.textContent = title;
  callout.append(heading, document.createElement("br"), description);
  return callout;
};

const StandardPin = ({ color = "#ea4335" }: { color?: string }) => (
  <svg width="27" height="40" viewBox="0 0 27 40" style={{ display: "block" }}>
    <path d="M13.5 40C12 28 0 24 0 13.5a13.5 13.5 0 0 1 27 0C27 24 15 28 13.5 40Z" fill={color} />
    <circle cx="13.5" cy="13.5" r="4.5" fillOpacity="0.45" />
  </svg>
);

export function Marker(props: MarkerProps) {
  const { title, description, anchor = { x: 0.5, y: 1 }, zIndex = 0, children } = props;
  const isButton = Boolean(props.onPress ?? title);
  const [element] = useState(() => document.createElement("div"));
  const box = useRef<HTMLDivElement>(null);
  // Runs on the first render only. Later coordinates arrive through useGlide, while the pane and
  // the interactivity keep their first values.
  const [marker] = useState(() =>
    L.marker(toLatLng(props.coordinate), {
      icon: L.divIcon({ html: element, className: "", iconSize: [0, 0] }),
      pane: props.isOnGround ? "ground" : "markerPane",
      interactive: isButton,
      keyboard: false, // Leaflet would focus a box without a size.
    }),
  );
  useLayer(marker);
  const press = useEffectEvent(() => props.onPress?.());

  useGlide(props, ({ coordinate, rotation }) => {
    marker.setLatLng(toLatLng(coordinate));
    // The portal's div is already there, since React sets refs before layout effects run. Rotation
    // has a style property of its own, so it leaves the anchor's translate alone.
    box.current!.style.rotate = `${rotation}deg`;
  });

  useImperativeHandle(props.markerRef, () => ({
    showCallout: () => void marker.openPopup(),
    hideCallout: () => void marker.closePopup(),
  }));

  useEffect(() => {
    marker.on("click", () => press());
    return () => {
      marker.off("click");
    };
  }, [marker]);

  useEffect(() => {
    // Leaflet stacks markers by their vertical pixel position plus this offset. Steps of 10,000
    // let zIndex outweigh the position.
    marker.setZIndexOffset(zIndex * 10_000);
  }, [marker, zIndex]);

  useEffect(() => {
    if (!title) return;
    // The map stays where the person or the app has moved it.
    const options = { closeButton: false, autoPan: false, offset: L.point(0, -32) };
    marker.bindPopup(toCallout(title, description), options);
    return () => {
      marker.unbindPopup();
    };
  }, [marker, title, description]);

  const pressByKey = ({ key }: { key: string }) => {
    // Goes through Leaflet's own click event, so Enter reaches both onPress and the popup, as a
    // mouse does.
    if (key === "Enter") marker.fire("click");
  };
  const transformOrigin = `${anchor.x * 100}% ${anchor.y * 100}%`;
  // The icon has no size, so its corner lies on the coordinate. The default anchor gives "-50%
  // -100%", which puts the bottom middle there, and rotation turns about that same point.
  const translate = `${-anchor.x * 100}% ${-anchor.y * 100}%`;
  return createPortal(
    <div
      ref={box}
      {...(isButton && { role: "button", tabIndex: 0, onKeyDown: pressByKey })}
      aria-label={props.accessibilityLabel ?? title}
      style={{ position: "absolute", transformOrigin, translate }}
    >
      {children ?? <StandardPin color={props.pinColor} />}
    </div>,
    element,
  );
}

export function Polyline({ coordinates, strokeColor, strokeWidth = 1 }: PolylineProps) {
  const [line] = useState(() => L.polyline([], { interactive: false }));
  useLayer(line);
  useEffect(() => {
    line.setLatLngs(coordinates.map(toLatLng));
    line.setStyle({ color: strokeColor, weight: strokeWidth });
  }, [line, coordinates, strokeColor, strokeWidth]);
  return null;
}

export function Polygon({ coordinates, strokeColor, strokeWidth = 1, fillColor }: PolygonProps) {
  const [area] = useState(() => L.polygon([], { interactive: false, fillOpacity: 1 }));
  useLayer(area);
  useEffect(() => {
    area.setLatLngs(coordinates.map(toLatLng));
    // Without a fill colour the fill is switched off, as Leaflet would otherwise fill with the
    // stroke's colour.
    area.setStyle({ color: strokeColor, weight: strokeWidth, fillColor, fill: Boolean(fillColor) });
  }, [area, coordinates, strokeColor, strokeWidth, fillColor]);
  return null;
}

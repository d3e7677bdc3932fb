import L from "leaflet";
import { createContext, use, useEffect, useEffectEvent, useState } from "react";
import { createPortal } from "react-dom";

import { toLatLng } from "./leafletCamera";
import type { MarkerProps, PolygonProps, PolylineProps } from "./types";
import { useGlide } from "./useGlide";

export const MapContext = createContext<L.Map | null>(null);

/** Draws a layer on the map for as long as its component is there. */
function useLayer(layer: L.Layer) {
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

const StandardPin = () => (
  <svg width="27" height="40" viewBox="0 0 27 40" style={{ display: "block" }}>
    <path d="M13.5 40C12 28 0 24 0 13.5a13.5 13.5 0 0 1 27 0C27 24 15 28 13.5 40Z" fill="#ea4335" />
    <circle cx="13.5" cy="13.5" r="4.5" fill="#8c1a12" />
  </svg>
);

export function Marker(props: MarkerProps) {
  const { title, description, anchor = { x: 0.5, y: 1 }, zIndex = 0, children } = props;
  const { coordinate, rotation } = useGlide(props.coordinate, props.rotation, props.glide);
  const isButton = Boolean(props.onPress ?? title);
  const [element] = useState(() => document.createElement("div"));
  const [marker] = useState(() =>
    L.marker(toLatLng(coordinate), {
      icon: L.divIcon({ html: element, className: "", iconSize: [0, 0] }),
      interactive: isButton,
      keyboard: false, // Leaflet would focus a box without a size.
    }),
  );
  useLayer(marker);
  const press = useEffectEvent(() => props.onPress?.());
  const { latitude, longitude } = coordinate;

  useEffect(() => {
    marker.on("click", () => press());
    return () => {
      marker.off("click");
    };
  }, [marker]);

  useEffect(() => {
    marker.setLatLng([latitude, longitude]);
  }, [marker, latitude, longitude]);

  useEffect(() => {
    marker.setZIndexOffset(zIndex * 10_000);
  }, [marker, zIndex]);

  useEffect(() => {
    if (!title) return;
    marker.bindPopup(toCallout(title, description), { closeButton: false, offset: [0, -32] });
    return () => {
      marker.unbindPopup();
    };
  }, [marker, title, description]);

  const pressByKey = ({ key }: { key: string }) => {
    if (key === "Enter") marker.fire("click");
  };
  const origin = `${anchor.x * 100}% ${anchor.y * 100}%`;
  const shift = `${-anchor.x * 100}%, ${-anchor.y * 100}%`;
  const transform = `translate(${shift}) rotate(${rotation}deg)`;
  return createPortal(
    <div
      {...(isButton && { role: "button", tabIndex: 0, onKeyDown: pressByKey })}
      aria-label={props.accessibilityLabel ?? title}
      style={{ position: "absolute", transformOrigin: origin, transform }}
    >
      {children ?? <StandardPin />}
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
    area.setStyle({ color: strokeColor, weight: strokeWidth, fillColor, fill: Boolean(fillColor) });
  }, [area, coordinates, strokeColor, strokeWidth, fillColor]);
  return null;
}

import { useRef, useState } from 'react';
import { Button, buttons } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Sheet } from '@/components/page/Sheet';
import { around, type MapCamera, type Point } from '@/platform/maps/map';
import { askForPosition, getPosition } from '@/platform/maps/position';
import { type DrivingRoute, findAddress, findDrivingRoute } from '@/shared/places/lookups';
import { PlaceMap } from '@/shared/places/PlaceMap';
import { PlaceSearch } from '@/shared/places/PlaceSearch';

const reason = { title: 'Location Permission', message: 'The route begins where you are.' };

export function MapPage() {
  const camera = useRef<MapCamera>(null);
  const [text, setText] = useState('');
  const [point, setPoint] = useState({ latitude: 14.5547, longitude: 121.0244 });
  const [route, setRoute] = useState<DrivingRoute>();
  const [note, setNote] = useState('');

  function move(to: Point) {
    setPoint(to);
    setRoute(undefined);
    camera.current?.moveTo(around(to, 0.01));
  }

  async function drop(to: Point) {
    move(to);
    setNote((await findAddress(to)) ?? 'No address');
  }

  async function showRoute() {
    if (!(await askForPosition(reason))) return setNote('No permission');
    const fix = await getPosition({ timeout: 15_000, maximumAge: 10_000 });
    if (!fix.point) return setNote(fix.problem);
    const found = await findDrivingRoute(fix.point, point);
    setRoute(found);
    setNote(found ? `${(found.metres / 1000).toFixed(1)} km` : 'No route');
    if (found) camera.current?.fit(found.points, { top: 90, right: 50, bottom: 30, left: 50 });
  }

  const picture = <Picture name="mappin" size={40} />;
  return (
    <Sheet footer={<Button {...buttons.light} label="Route from here" onPress={showRoute} />}>
      <PlaceSearch
        label="Search a place"
        value={text}
        onChangeText={setText}
        onChoose={(place) => move(place.point)}
      />
      <PlaceMap
        camera={camera}
        region={around(point, 0.01)}
        markers={[{ key: 'pin', point, picture, title: 'Drag me!', onDrop: drop }]}
        route={route?.points}
        showsPosition
        height={360}
      />
      <Txt center>{note}</Txt>
    </Sheet>
  );
}

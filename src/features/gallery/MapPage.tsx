import { useRef, useState } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { type MapCamera, type Point, regionAround } from '@/platform/maps/map';
import { getPosition, requestLocationPermission } from '@/platform/maps/position';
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
    camera.current?.moveTo(regionAround(to, 0.01));
  }

  async function drop(to: Point) {
    move(to);
    setNote((await findAddress(to)) ?? 'No address');
  }

  async function showRoute() {
    if (!(await requestLocationPermission(reason))) return setNote('No permission');
    const location = await getPosition({ timeout: 15_000, maximumAge: 10_000 });
    if (!location.point) return setNote(location.error);
    const found = await findDrivingRoute(location.point, point);
    setRoute(found);
    setNote(found ? `${(found.metres / 1000).toFixed(1)} km` : 'No route');
    if (found) camera.current?.fit(found.points, { top: 90, right: 50, bottom: 30, left: 50 });
  }

  const element = <Picture name="mappin" size={40} />;
  return (
    <ScreenLayout
      footer={<Button {...buttonVariants.light} label="Route from here" onPress={showRoute} />}
    >
      <PlaceSearch
        label="Search a place"
        value={text}
        onChangeText={setText}
        onChoose={(place) => move(place.point)}
      />
      <PlaceMap
        camera={camera}
        region={regionAround(point, 0.01)}
        markers={[{ key: 'pin', point, element, title: 'Drag me!', onDragEnd: drop }]}
        route={route?.points}
        showsUserLocation
        height={360}
      />
      <Txt center>{note}</Txt>
    </ScreenLayout>
  );
}

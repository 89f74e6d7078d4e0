import { StyleSheet, View } from 'react-native'

export function SheetGrabber() {
  return (
    <View style={styles.area}>
      <View style={styles.bar} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { height: 24, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 5, borderRadius: 3, backgroundColor: 'rgba(140, 130, 130, 0.45)' },
})

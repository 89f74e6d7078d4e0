import { Text, View } from 'react-native'

export default function Start() {
  return (
    <View className="flex-1 items-center justify-center bg-white">
      <Text className="text-lg text-black">Zuvo AI</Text>
    </View>
  )
}
